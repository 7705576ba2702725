/*
 * Reports how a level of an event mission starts, completes or fails, tied to its mission by id.
 */
#pragma once

#include "base/ids/EventMissionId.h"
#include "game/missions/EventMissionFailReason.h"
#include "metagame/contents/Contents.h"

namespace rooftop {

struct EventMissionLevelStartedSignal
{
	// The type is qualified because the member bears the same name.
	rooftop::EventMissionId EventMissionId;
};

struct EventMissionLevelCompletedSignal
{
	rooftop::EventMissionId EventMissionId;
	bool IsCompleteWithSuccess = false;
	Contents AppliedContent;
};

struct EventMissionLevelFailedSignal
{
	rooftop::EventMissionId EventMissionId;
	EventMissionFailReason Reason = EventMissionFailReason::PlayerDead;
};

} // namespace rooftop
