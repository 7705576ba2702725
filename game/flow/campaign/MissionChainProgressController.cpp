#include "game/flow/campaign/MissionChainProgressController.h"

#include "base/events/SignalBus.h"
#include "base/ids/SceneId.h"
#include "engine/flow/Waits.h"
#include "game/flow/LentHeroes.h"
#include "game/flow/campaign/LaunchCompletion.h"
#include "game/flow/campaign/MissionCleanup.h"
#include "game/flow/campaign/NextMission.h"
#include "game/flow/campaign/SideMissionChainController.h"
#include "game/interactions/IMissionActionsChain.h"
#include "game/interactions/TriggerableActionTriggerType.h"
#include "game/missions/ICampaignMissionService.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/CheatSignals.h"
#include "game/signals/GameFlowSignals.h"
#include "game/signals/IndicatorSignals.h"
#include "metagame/rules/missions/ArenaSignals.h"
#include "studio/ResourcesUtility.h"

namespace rooftop {

void MissionChainProgressController::Initialize()
{
	_subscriptions = {
		_signals.Subscribe<LoginCompleteSignal>([this] { _flows.Start(BeginPlay()); }),
		_signals.Subscribe<CampaignMissionCompleteEndSignal>([this](const CampaignMissionCompleteEndSignal& signal) {
			_completionFlow = _flows.Start(CompleteMission(signal.CompletedLevel));
		}),
		_signals.Subscribe<ArenaExitedSignal>([this] { _flows.Start(LeaveArena()); }),
		_signals.Subscribe<SetMissionCheatSignal>([this] { _flows.Start(JumpToLevel()); }),
	};
}

// The first scene has loaded before. From now on each one brings its mission with it.
Flow<> MissionChainProgressController::BeginPlay()
{
	_sceneLoads = _signals.Subscribe<SceneLoadFinishedSignal>([this](const SceneLoadFinishedSignal& signal) {
		_hasSceneChanged = true;
		_flows.Start(_next.BeginIn(SceneId(signal.SceneName)));
	});
	co_await _launch.Run(_next.PreparePlayerAndMission());
}

bool MissionChainProgressController::IsBetweenMissions() const
{
	return _completionFlow.IsPending() || _sideChain.IsBetweenMissions();
}

// Won or lost, the campaign goes on.
Flow<> MissionChainProgressController::CompleteMission(int level)
{
	_hasSceneChanged = false;
	_signals.Tell(CampaignStateChangedSignal{BattleLoopState::Ended});
	_signals.Tell(DeactivateEnemyIndicatorsSignal{});
	_sideChain.TryBegin(level);
	co_await ResourcesUtility::UnloadUnusedAssets();
	if (_next.TryEnterArena())
		co_return;
	co_await Delay(1);
	co_await _completion.Execute(TriggerableActionTriggerType::CampaignMissionComplete);
	if (_hasSceneChanged) // the mission has led to the next one's
		co_return;
	co_await _campaign.DestroyMission();
	co_await _next.GoOn();
}

Flow<> MissionChainProgressController::LeaveArena()
{
	_lent.TakeBack();
	co_await _campaign.DestroyMission();
	co_await _next.GoOn();
}

// Whoever asks for it has set the level.
Flow<> MissionChainProgressController::JumpToLevel()
{
	_signals.Tell(CampaignStateChangedSignal{BattleLoopState::Ended});
	co_await _cleanup.Run();
	_campaign.DestroyAllMissionsEnvironments();
	co_await _next.GoOn();
}

} // namespace rooftop
