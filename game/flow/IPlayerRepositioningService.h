#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

// Puts the hero where the current mission begins.
class IPlayerRepositioningService
{
public:
	virtual ~IPlayerRepositioningService() = default;

	virtual bool IsFarFromSpawnPoint() const = 0;   // so that players would see him jump
	virtual Flow<bool> TryToMoveToSpawnPoint() = 0; // whether the mission has a place of its own for him
	virtual Flow<> MoveToClosestMissionPoint() = 0; // ends when he stands on the ground
};

} // namespace rooftop
