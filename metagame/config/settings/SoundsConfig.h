#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Seconds between two sounds of a kind, so that a crowd doesn't drown everything.
struct SoundsConfig
{
	float MinTimeToPlayNextStepSound = 0;             // of one unit
	float MinTimeToPlayNextPlayerTakeDamageSound = 0; // of the player's team
	float MinTimeToPlayNextEnemyTakeDamageSound = 0;

	DESCRIBED(SoundsConfig)
};

} // namespace rooftop
