#include "game/flow/campaign/MissionChainProgressController.h"

#include "base/events/SignalBus.h"
#include "engine/flow/Waits.h"
#include "engine/phone/ICrashReporter.h"
#include "game/analytics/IAnalytics.h"
#include "game/analytics/INativeServicesInitializer.h"
#include "game/flow/ICutsceneManager.h"
#include "game/flow/ISceneLoadService.h"
#include "game/flow/ISceneService.h"
#include "game/flow/campaign/NextMission.h"
#include "game/interactions/IMissionActionsChain.h"
#include "game/interactions/ITriggerableActionsQueueController.h"
#include "game/missions/ICampaignMissionDatabase.h"
#include "game/missions/ICampaignMissionService.h"
#include "game/missions/ISideMissions.h"
#include "game/missions/ScreenHelper.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/CheatSignals.h"
#include "game/signals/GameFlowSignals.h"
#include "game/signals/IndicatorSignals.h"
#include "metagame/config/missions/IArenaConfiguration.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/ICharacterService.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/missions/ArenaSignals.h"
#include "metagame/rules/skills/ICharacterSkillService.h"
#include "metagame/state/GameState.h"
#include "metagame/state/MissionChainState.h"
#include "studio/ResourcesUtility.h"
#include "studio/TechFunnelLogger.h"
#include "ui/navigation/IWindowProvider.h"
#include "ui/popups/LoadingPopupViewModel.h"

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
	_sceneLoads = _signals.Subscribe<SceneLoadFinishedSignal>(
		[this](const SceneLoadFinishedSignal& signal) { ContinueInScene(signal.SceneName); });
	_windows.GetPopup<LoadingPopupViewModel>(true)->UpdateProgress.Execute(1, 0, 0);
	TechFunnelLogger::WriteEventOnes("StartMission.Begin");
	co_await _next.PreparePlayerAndMission();
	TechFunnelLogger::WriteEventOnes("StartMission.End");
	_analytics.GameLoaded();
	ICrashReporter::Current().MarkLaunchCompleted();
	_moments.Trigger(TriggerableActionTriggerType::OffersReady);
	_moments.Trigger(TriggerableActionTriggerType::GameLoaded);
	_phone.InitializeServices();
	TechFunnelLogger::WriteEventOnes("GameLoaded");
}

void MissionChainProgressController::ContinueInScene(const std::string& name)
{
	if (SceneId(name) == _scenes.CurrentMissionSceneId()) // an arena sees to itself
		_flows.Start(_next.PreparePlayerAndMission());
}

// Won or lost, the campaign goes on.
Flow<> MissionChainProgressController::CompleteMission(int level)
{
	_signals.Tell(CampaignStateChangedSignal{BattleLoopState::Ended});
	_signals.Tell(DeactivateEnemyIndicatorsSignal{});
	if (!_missions.HasNextMissionInChain(level) && _missions.IsSideMissionsEnabledOnComplete(level))
	{
		_game.Get().MissionChainState->IsSideMissionChainActive = true;
		_game.Save();
	}
	co_await ResourcesUtility::UnloadUnusedAssets();
	if (const std::optional<ArenaId> arena = _arenas.IsNeedToArenaLoad())
	{
		_loads.Load(_arenas.GetArenaScene(*arena));
		co_return;
	}
	co_await Delay(1);
	co_await _completion.Execute(TriggerableActionTriggerType::CampaignMissionComplete);
	co_await _campaign.DestroyMission();
	co_await _next.GoOn();
}

Flow<> MissionChainProgressController::LeaveArena()
{
	_skills.RemoveAllTemporary();
	_characters.RemoveAllTemporary();
	_squad.RemoveAllTemporary();
	co_await _campaign.DestroyMission();
	co_await _next.GoOn();
}

// Whoever asks for it has set the level.
Flow<> MissionChainProgressController::JumpToLevel()
{
	_cutscenes.ForceDestroyAllCutscenes();
	SetActiveScreens(_windows, MissionScreens(ScreenShowType::MakeVisible));
	_signals.Tell(CampaignStateChangedSignal{BattleLoopState::Ended});
	co_await _campaign.DestroyMission();
	_campaign.DestroyAllMissionsEnvironments();
	co_await _sideMissions.DestroyCurrentMission();
	co_await _next.GoOn();
}

} // namespace rooftop
