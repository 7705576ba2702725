#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

// Where the player begins a mission.
class PlayerEntryPoint : public Component
{
public:
	bool MovePlayerToSpawnPoint = false;     // the player is put here
	bool DisableTurnPlayerToMission = false; // the camera stays as it is
	bool IsOnPillar = false;

	DESCRIBED(PlayerEntryPoint)
};

} // namespace rooftop
