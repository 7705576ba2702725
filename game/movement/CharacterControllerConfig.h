#pragma once

#include "base/maths/Vector3.h"
#include "base/records/Describe.h"

namespace rooftop {

// A shape of a unit's body: an upright capsule.
struct CharacterControllerConfig
{
	Vector3 Center;
	float Radius = 0;
	float Height = 0; // with both round ends

	DESCRIBED(CharacterControllerConfig)
};

} // namespace rooftop
