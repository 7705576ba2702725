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

// The hero's sense has found nothing, so an encounter shall come.
struct ForceSpawnEncounterSignal {};

} // namespace rooftop
