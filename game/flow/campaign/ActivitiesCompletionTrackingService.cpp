/*
 * Counts finished activities by adding one for each of six signals, all of which share one
 * handler. The handler doesn't look at what a signal carries, so an activity that told two of them
 * would count twice.
 */
#include "game/flow/campaign/ActivitiesCompletionTrackingService.h"

#include "base/events/SignalBus.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/EncounterSignals.h"
#include "game/signals/EventMissionSignals.h"
#include "game/signals/MissionSignals.h"

namespace rooftop {

void ActivitiesCompletionTrackingService::Initialize()
{
	auto count = [this] { ++_count; };
	_subscriptions = {
		_signals.Subscribe<CampaignMissionCompleteEndSignal>(count),
		_signals.Subscribe<EncounterCompletedSignal>(count),
		_signals.Subscribe<SideMissionCompletedSignal>(count),
		_signals.Subscribe<CampCompletedSignal>(count),
		_signals.Subscribe<PortalMissionCompletedSignal>(count),
		_signals.Subscribe<EventMissionLevelCompletedSignal>(count),
	};
}

} // namespace rooftop
