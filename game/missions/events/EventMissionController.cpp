/*
 * Turns signals of the game into calls on the event missions: a loaded scene enables them, a
 * started battle loop activates them, and a failed revival or a restart clears them. A completed
 * mission goes through GoOn, which tidies up, activates what comes next and then claims the
 * content.
 */
#include "game/missions/events/EventMissionController.h"

#include "base/events/SignalBus.h"
#include "game/interactions/IContentClaimController.h"
#include "game/interactions/IMissionActionsChain.h"
#include "game/interactions/TriggerableActionTriggerType.h"
#include "game/missions/MissionServices.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/EventMissionSignals.h"
#include "game/signals/GameFlowSignals.h"
#include "game/signals/IndicatorSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/signals/PlayerSignals.h"
#include "metagame/contents/ResourceContent.h"
#include "studio/ResourcesUtility.h"

namespace rooftop {

void EventMissionController::Initialize()
{
	// The handlers capture this, so their subscriptions are kept in _listeners and belong to the
	// controller.
	_listeners.push_back(_signals.Subscribe<CampaignStateChangedSignal>([this](const CampaignStateChangedSignal& signal) {
		if (signal.State == BattleLoopState::Started)
			_events.TryActivateMission();
	}));
	_listeners.push_back(_signals.Subscribe<SceneLoadFinishedSignal>([this] { _events.Enable(); }));
	// GoOn takes the signal by value, because its flow goes on after this handler has returned.
	_listeners.push_back(_signals.Subscribe<EventMissionLevelCompletedSignal>(
		[this](const EventMissionLevelCompletedSignal& mission) { _flows.Start(GoOn(mission)); }));
	_listeners.push_back(_signals.Subscribe<RevivePlayerFailSignal>(
		[this] { _flows.Start(_events.Clear(EventMissionFailReason::PlayerDead)); }));
	_listeners.push_back(_signals.Subscribe<MissionRestartSignal>(
		[this] { _flows.Start(_events.Clear(EventMissionFailReason::MissionRestart)); }));
}

// If the mission was lost, those of all other events end, too.
Flow<> EventMissionController::GoOn(EventMissionLevelCompletedSignal mission)
{
	_signals.Tell(DeactivateEnemyIndicatorsSignal{});
	co_await ResourcesUtility::UnloadUnusedAssets();
	co_await _actions.Execute(TriggerableActionTriggerType::EventMissionComplete);
	// Awaited before the activation below, which skips events that still have a mission.
	if (!mission.IsCompleteWithSuccess)
		co_await _events.Clear(EventMissionFailReason::TimeLeft);
	_events.TryActivateMission();
	// After a loss the content is empty, and the claim is made all the same.
	_claims.ClaimContent(mission.AppliedContent, {}, {&RecordOf<ResourceContent>::Info});
}

} // namespace rooftop
