#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

// Where the player begins a mission.
class PlayerEntryPoint : public Component
{
public:
	bool MovePlayerToSpawnPoint = false;     // the player is put here
	bool DisableTurnPlayerToMission = false; // the camera isn't turned to the mission
	bool IsOnPillar = false;

	DESCRIBED(PlayerEntryPoint)
};

} // namespace rooftop
