#pragma once

#include "base/records/Describe.h"

namespace rooftop {

class ActionPoint;

// Enemies who come together.
struct WaveConfig
{
	// The wave comes when this share of the enemies before it is beaten: 1 is all. Among endless waves, it is the share of this
	// wave after which the next one comes.
	float SpawnNextCondition = 0;
	bool InstantSpawnOnPoints = false; // they fight where they are born, instead of walking to their places first
	List<Ref<ActionPoint>> ActionPoints = Empty;

	DESCRIBED(WaveConfig)
};

} // namespace rooftop
