#pragma once

#include "base/records/Describe.h"

namespace rooftop {

class ActionPoint;

// Enemies who come together.
struct WaveConfig
{
	// How much of the enemies before them must be beaten until they come: 1 is all. Among endless waves it is how much of
	// themselves until the next ones come.
	float SpawnNextCondition = 0;
	bool InstantSpawnOnPoints = false; // they fight where they are born, instead of walking to their places first
	List<Ref<ActionPoint>> ActionPoints = Empty;

	DESCRIBED(WaveConfig)
};

} // namespace rooftop
