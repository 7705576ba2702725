#pragma once

#include "metagame/contents/Contents.h"

namespace rooftop {

class IMissionInfo;
struct SideMissionDatabaseEntry;

// What happens to missions outside the campaign. Encounters, events and arenas have signals of their own.

struct SideMissionCompletedSignal
{
	std::shared_ptr<const IMissionInfo> MissionInfo;
};

struct SideMissionFailedSignal
{
	const SideMissionDatabaseEntry& Mission; // authored
};

struct CampCompletedSignal
{
	std::shared_ptr<const IMissionInfo> MissionInfo;
};

struct PortalMissionCompletedSignal
{
	std::shared_ptr<const IMissionInfo> MissionInfo;
	Contents Reward;
};

// The player starts over: the current mission begins again, and whatever else is being played fails.
struct MissionRestartSignal {};

// The old mission is gone, and nobody sees the street. Whoever puts another game in the place of the player's does it now.
struct MissionClearedSignal {};

} // namespace rooftop
