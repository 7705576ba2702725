#include "game/flow/campaign/MissionChainProgressController.h"

#include "base/events/SignalBus.h"
#include "engine/flow/Waits.h"
#include "game/city/SpawnLootManager.h"
#include "game/combat/IDeathHandler.h"
#include "game/flow/ISceneLoadService.h"
#include "game/flow/LentHeroes.h"
#include "game/flow/campaign/CampaignRest.h"
#include "game/flow/campaign/LaunchCompletion.h"
#include "game/flow/campaign/MissionCleanup.h"
#include "game/flow/campaign/NextMission.h"
#include "game/flow/campaign/PhoneCall.h"
#include "game/flow/scenes/CoverScreen.h"
#include "game/interactions/IMissionActionsChain.h"
#include "game/interactions/TriggerableActionTriggerType.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/MissionState.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitInput.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/CheatSignals.h"
#include "game/signals/GameFlowSignals.h"
#include "game/signals/IndicatorSignals.h"
#include "game/signals/MissionAnalyticSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/signals/PlayerSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "metagame/rules/battlepass/BattlePassSignals.h"
#include "metagame/rules/districts/DistrictSignals.h"
#include "metagame/rules/missions/ArenaSignals.h"
#include "studio/ResourcesUtility.h"

namespace rooftop {

void MissionChainProgressController::Initialize()
{
	_subscriptions = {
		_signals.Subscribe<LoginCompleteSignal>([this] { _flows.Start(BeginPlay()); }),

		_signals.Subscribe<CampaignMissionCompleteEndSignal>(
			[this](const CampaignMissionCompleteEndSignal& signal) { GoOnAfter(EndMission(signal.CompletedLevel)); }),
		_signals.Subscribe<SideMissionCompletedSignal>(
			[this](const SideMissionCompletedSignal& signal) { GoOnAfter(WinSideMission(signal.MissionInfo)); }),
		_signals.Subscribe<SideMissionFailedSignal>([this] { GoOnAfter(LoseSideMission()); }),
		_signals.Subscribe<ArenaExitedSignal>([this] { GoOnAfter(LeaveArena()); }),
		_signals.Subscribe<SetMissionCheatSignal>([this] { GoOnAfter(JumpToLevel()); }),

		_signals.Subscribe<RevivePlayerFailSignal>([this] { Restart(); }),
		_signals.Subscribe<MissionRestartSignal>([this] { Restart(); }),

		_signals.Subscribe<DistrictProgressionCounterExperienceEarnedSignal>(
			[this](const DistrictProgressionCounterExperienceEarnedSignal& signal) { Earn(signal.ExperienceEarned); }),
		_signals.Subscribe<BattlePassCounterExperienceEarnedSignal>(
			[this](const BattlePassCounterExperienceEarnedSignal& signal) { Earn(signal.ExperienceEarned); }),
	};
}

// --- The player comes into a scene

// The first scene has loaded before. Each later one starts its mission, but for arenas, which do so themselves.
Flow<> MissionChainProgressController::BeginPlay()
{
	_sceneLoads = _signals.Subscribe<SceneLoadFinishedSignal>([this] {
		_way.Stop();
		if (_next.IsHere())
			_flows.Start(Arrive());
	});
	co_await _launch.Run(_next.PreparePlayerAndMission());
	co_await Delay(1); // a second of play, since he closes the offers of the day first
	TryCall();
}

Flow<> MissionChainProgressController::Arrive()
{
	co_await _next.PreparePlayerAndMission();
	co_await NextUpdate(); // until then the scene counts as loading
	TryCall();
}

// --- Something ends

// Won or lost, the campaign goes on. The hero cheers only if he has won.
Flow<> MissionChainProgressController::EndMission(int level)
{
	const Ref<IMissionLoop> mission = _current.CurrentMissionLoop();
	const bool isLost = mission && mission->State() == MissionState::CompleteWithFail;
	const bool isLeaving = _loads.IsSceneLoading();
	_signals.Tell(CampaignStateChangedSignal{BattleLoopState::Ended});
	_signals.Tell(DeactivateEnemyIndicatorsSignal{});
	_rest.TryBegin(level);
	co_await ResourcesUtility::UnloadUnusedAssets();
	const bool isEntering = _next.TryEnterArena();
	if (!isLost)
		TakeWhatLiesAbout();
	if (isEntering || isLeaving)
		co_return; // the next mission begins meanwhile, and its end brings the rest
	co_await Delay(1);
	const auto moment =
		isLost ? TriggerableActionTriggerType::CampaignMissionFail : TriggerableActionTriggerType::CampaignMissionComplete;
	co_await _completion.Execute(moment);
	IUnit* player = _players.Player();
	if (player && player->State().DisableMovementInput())
		player->Input().EnableInput(true); // he hasn't cheered, and may have nothing to do now but to roam
}

// What the last enemy dropped comes to the player if he can't go there any more: another scene or mission takes him away.
void MissionChainProgressController::TakeWhatLiesAbout()
{
	const bool canStay = _rest.IsOn() && !_rest.IsOver() && _next.IsHere() && !_loads.IsSceneLoading();
	IUnit* player = _players.Player();
	if (player && !canStay)
		SpawnLootManager::Instance()->BringCash(player->Body().Transform());
}

Flow<> MissionChainProgressController::WinSideMission(std::shared_ptr<const IMissionInfo> mission)
{
	_signals.Tell(DeactivateEnemyIndicatorsSignal{});
	if (!mission->HasCompleteScreen())
		co_return;
	co_await ResourcesUtility::UnloadUnusedAssets();
	TakeWhatLiesAbout();
	co_await Delay(1);
	co_await _completion.Execute(TriggerableActionTriggerType::SideMissionComplete);
}

Flow<> MissionChainProgressController::LoseSideMission()
{
	_rest.Lose();
	co_await ResourcesUtility::UnloadUnusedAssets();
	co_await Delay(1);
	co_await _completion.Execute(TriggerableActionTriggerType::SideMissionFail);
}

Flow<> MissionChainProgressController::LeaveArena()
{
	_lent.TakeBack();
	co_return;
}

// The caller has already set the level.
Flow<> MissionChainProgressController::JumpToLevel()
{
	_signals.Tell(CampaignStateChangedSignal{BattleLoopState::Ended});
	co_await _missions.Run();
	_missions.RemoveRuins();
}

// --- The player goes on

// The end is shown even if another scene loads meanwhile, where the player has gone on already. Only a mission that itself leads
// to another scene ends with it.
void MissionChainProgressController::GoOnAfter(Flow<> end) { _way = _flows.Start(Follow(_flows.Start(std::move(end)))); }

Flow<> MissionChainProgressController::Follow(Task<> end)
{
	const int number = ++_ends;
	co_await UpdatesUntil([&] { return !end.IsPending(); }); // also if it has failed
	if (number == _ends) // otherwise he has jumped to another level meanwhile
		co_await GoOn();
}

Flow<> MissionChainProgressController::GoOn()
{
	if (_loads.IsSceneLoading())
		co_return; // the next mission comes with the scene
	const bool isCalled = IsCalled();
	if (isCalled)
	{
		EndRest();
		TakeWhatLiesAbout();
	}
	co_await _missions.Remove();
	if (isCalled)
		co_await _call.Play();
	co_await _next.GoOn();
}

// --- The campaign rests until the phone rings

void MissionChainProgressController::Earn(int experience)
{
	_rest.Earn(experience);
	if (_rest.IsOver() && !_ring.IsPending())
		_ring = _flows.Start(Ring());
}

// Whatever has brought the last experience ends first. A side mission to which he is still on his way is over then.
Flow<> MissionChainProgressController::Ring()
{
	while (_rest.IsOver())
	{
		co_await _call.WaitUntilFree();
		TryCall();
	}
}

// The phone doesn't ring in an arena.
bool MissionChainProgressController::IsCalled() const
{
	return _rest.IsOver() && _next.IsHere() && !_loads.IsSceneLoading();
}

// If the player is on his way to a mission, the phone rings when he has arrived.
void MissionChainProgressController::TryCall()
{
	if (IsCalled() && !_way.IsPending())
		_way = _flows.Start(GoOn());
}

bool MissionChainProgressController::IsInMission() const
{
	const Ref<IMissionLoop> mission = _current.CurrentMissionLoop();
	return mission && mission->State() == MissionState::InProgress;
}

void MissionChainProgressController::EndRest()
{
	if (IsInMission())
		_signals.Tell(StopMissionAnalyticsSignal{MissionState::CompleteWithFail, "MissionConflict"});
	_rest.End();
}

// --- The player gives up, or begins again

// Not in arenas: `ArenaMissionController` leads out whoever fell there.
void MissionChainProgressController::Restart()
{
	if (_next.IsInArena() || _restart.IsPending())
		return;
	const bool isPlaying = _current.CurrentMissionLoop() || _rest.IsOn();
	if (isPlaying)
		_signals.Tell(CampaignStateChangedSignal{BattleLoopState::Ended});
	if (isPlaying && !_way.IsPending() && !_loads.IsSceneLoading())
		_way = _restart = _flows.Start(BeginAnew());
	else if (IUnit* player = _players.Player())
		player->DeathHandler().Revive(); // he must be alive for the next mission
}

// Behind the fade the mission is set up anew.
Flow<> MissionChainProgressController::BeginAnew()
{
	co_await CoverScreen(_navigator);
	co_await _missions.Run();
	_rest.Forget();
	_signals.Tell(MissionClearedSignal{});
	if (_loads.IsSceneLoading())
		co_return;
	co_await _next.PreparePlayerAndMission();
	if (IsCalled())
		co_await GoOn();
}

} // namespace rooftop
