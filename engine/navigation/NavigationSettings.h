#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Whom the navigation meshes are made for: the asset "Navigation". Whoever changes it bakes them anew.
struct NavigationSettings
{
	float AgentHeight = 2;
	float AgentRadius = 0.4f; // how far paths stay away from walls
	float StepHeight = 0.3f;  // the highest step that is climbed
	float SlopeLimit = 45;    // degrees

	DESCRIBED(NavigationSettings)
};

} // namespace rooftop
