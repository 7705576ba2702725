/*
 * Translates game signals into commands for the encounter service and clears away encounters that
 * the player has dropped for another fight. Initialize connects the signals, and Tick compares the
 * current encounter with the battle around the player. When an encounter completes, the Complete
 * flow runs the closing actions, has the mission destroyed and only then announces
 * EncounterCompletedSignal.
 */
#include "game/missions/encounters/EncounterMissionController.h"

#include "base/events/SignalBus.h"
#include "engine/flow/Waits.h"
#include "game/core/GameTime.h"
#include "game/enemies/IEnemyGroupService.h"
#include "game/interactions/IMissionActionsChain.h"
#include "game/interactions/TriggerableActionTriggerType.h"
#include "game/missions/EncounterStatus.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/MissionEnvironmentId.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/MissionServices.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/EncounterSignals.h"
#include "game/signals/IndicatorSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/signals/PlayerSignals.h"
#include "game/units/IPlayerProvider.h"
#include "studio/ResourcesUtility.h"

namespace rooftop {

void EncounterMissionController::Initialize()
{
	_listeners.push_back(_signals.Subscribe<CampaignStateChangedSignal>([this](const CampaignStateChangedSignal& signal) {
		// Other campaign states are ignored. Hearing Started again does no harm, since
		// StartSpawnProcess returns while its process is pending.
		if (signal.State == BattleLoopState::Started)
			_encounters.StartSpawnProcess();
	}));
	_listeners.push_back(
		_signals.Subscribe<CampaignMissionPreparedSignal>([this] { _encounters.GiveWayToCampaign(); }));
	_listeners.push_back(_signals.Subscribe<MissionRestartSignal>(
		[this] { _encounters.FailCurrentMission(EncounterFailReason::MissionConflict); }));
	_listeners.push_back(_signals.Subscribe<RevivePlayerFailSignal>(
		[this] { _encounters.FailCurrentMission(EncounterFailReason::PlayerDead); }));
	_listeners.push_back(_signals.Subscribe<EncounterStatusChangedSignal>([this](const EncounterStatusChangedSignal& signal) {
		// Skip and Fail need nothing here: the encounter service clears those away itself, but
		// leaves a completed encounter standing for this flow.
		if (signal.Status == EncounterStatus::Complete)
			_flows.Start(Complete(signal.MissionInfo));
	}));
	_listeners.push_back(
		_signals.Subscribe<ForceSpawnEncounterSignal>([this] { _flows.Start(_encounters.TrySpawn()); }));
}

// A player who fights elsewhere has left the encounter, unless its enemies are still after him: the next mission may stand so
// near that he comes closer to it in the middle of the fight.
void EncounterMissionController::Tick()
{
	const std::optional<EncounterStatus> status = _current.CurrentEncounterStatus();
	// The comparison relies on the order of EncounterStatus: past Accept there is nothing left to
	// give up. A frame in which no time passes is left out as well.
	if (!status || *status > EncounterStatus::Accept || FrameTime() == 0 || !_players.IsInBattle().Value())
		return;
	const std::shared_ptr<const IMissionInfo> mission = _current.CurrentMissionInfo();
	if (_closest.Get() == mission || _enemies.IsFighting(mission->MissionEnvironmentId().EnemyGroup()))
		return;
	// An accepted encounter is failed, one that was merely offered is skipped. The service may
	// turn either into Complete if the fight has been won since its last look.
	if (*status == EncounterStatus::Accept)
		_encounters.FailCurrentMission(EncounterFailReason::MissionConflict);
	else
		_encounters.SkipCurrentMission(EncounterSkipReason::MissionConflict);
	// Tick can't wait, so the removal runs as a flow of its own.
	_flows.Start(_encounters.ForceDestroyMissions());
}

// Takes the mission by value, because the flow goes on long after the signal that brought it is
// gone.
Flow<> EncounterMissionController::Complete(std::shared_ptr<const IMissionInfo> mission)
{
	_signals.Tell(DeactivateEnemyIndicatorsSignal{});
	co_await ResourcesUtility::UnloadUnusedAssets();
	co_await Delay(1);
	co_await _actions.Execute(TriggerableActionTriggerType::EncounterMissionComplete);
	if (_current.CurrentMissionInfo() == mission) // another one may have come
		co_await _encounters.DestroyCurrentMission();
	// Sent even if another encounter has taken the place of this one, so listeners should use the
	// mission in the signal rather than the current one.
	_signals.Tell(EncounterCompletedSignal{mission});
}

} // namespace rooftop
