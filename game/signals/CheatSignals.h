/*
 * Carries debug requests to set, create or remove missions; where a struct is empty, its type is
 * the whole message.
 */
#pragma once

#include "game/missions/DebugMissionUnitGroup.h"

#include <vector>

namespace rooftop {

// What testers ask for.

struct SetMissionCheatSignal
{
	int NextCampaignLevel = 0;
};

struct SetArenaMissionCheatSignal {};

struct CreateDebugMissionCheatSignal
{
	std::vector<DebugMissionUnitGroup> UnitGroups;
};

struct DestroyDebugMissionCheatSignal {};

} // namespace rooftop
