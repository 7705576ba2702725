/*
 * Carries what happens in missions as plain data, without logic of its own. The signals for
 * encounters, camps and portals are built alike: a status, a duration and a shared pointer that
 * keeps the mission's information alive as long as the signal exists.
 */
#pragma once

#include "game/analytics/LevelPlayAction.h"
#include "game/missions/DazuCampStatus.h"
#include "game/missions/EncounterAnalyticStatus.h"
#include "game/missions/MissionState.h"
#include "game/missions/PortalMissionStatus.h"

#include <memory>
#include <string>

namespace rooftop {

// A declaration is enough here, since the shared pointers below don't need the complete type.
class IMissionInfo;

// What missions tell for analytics alone.

struct StartMissionAnalyticsSignal {};

struct StopMissionAnalyticsSignal
{
	rooftop::MissionState MissionState = rooftop::MissionState::Initialization;
	std::string Reason;
};

struct AnalyticEventSignal
{
	LevelPlayAction Action = LevelPlayAction::Start;
	std::string Reason;
};

struct EncounterAnalyticSignal
{
	EncounterAnalyticStatus Status = EncounterAnalyticStatus::Initialize;
	int DurationMs = 0;
	// Null unless the sender sets it.
	std::shared_ptr<const IMissionInfo> MissionInfo;
};

struct DazuCampAnalyticSignal
{
	DazuCampStatus Status = DazuCampStatus::Initialize;
	int DurationMs = 0;
	std::shared_ptr<const IMissionInfo> MissionInfo;
};

struct PortalMissionAnalyticSignal
{
	PortalMissionStatus Status = PortalMissionStatus::Active;
	int DurationMs = 0;
	int ActivationNumber = 0;
	std::shared_ptr<const IMissionInfo> MissionInfo;
};

struct StopInGameTrackingSignal {};

} // namespace rooftop
