#pragma once

#include "game/missions/EncounterStatus.h"

#include <memory>

namespace rooftop {

class IMissionInfo;

struct EncounterStatusChangedSignal
{
	std::shared_ptr<const IMissionInfo> MissionInfo;
	EncounterStatus Status = EncounterStatus::Initialize;
};

struct EncounterCompletedSignal
{
	std::shared_ptr<const IMissionInfo> MissionInfo;
};

// The hero sense found nothing else.
struct ForceSpawnEncounterSignal {};

} // namespace rooftop
