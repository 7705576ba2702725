#include "game/flow/campaign/SideMissionChainController.h"

#include "base/events/SignalBus.h"
#include "base/maths/Saturate.h"
#include "engine/flow/Waits.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "game/flow/ICutsceneManager.h"
#include "game/flow/campaign/NextMission.h"
#include "game/interactions/IMissionActionsChain.h"
#include "game/interactions/TriggerableActionTriggerType.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISideMissions.h"
#include "game/missions/MissionState.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/MovementStats.h"
#include "game/signals/EncounterSignals.h"
#include "game/signals/IndicatorSignals.h"
#include "game/signals/MissionAnalyticSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"
#include "metagame/rules/battlepass/BattlePassSignals.h"
#include "metagame/rules/districts/DistrictSignals.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/missions/ISideMissionProgressProvider.h"
#include "metagame/rules/missions/SideMissionProgress.h"
#include "metagame/state/GameState.h"
#include "metagame/state/MissionChainState.h"
#include "studio/ResourcesUtility.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/battle/EmptyScreenViewModel.h"
#include "ui/battle/ResourcesPopupViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IViewNavigationTrackingService.h"
#include "ui/navigation/IWindowProvider.h"

namespace rooftop {

namespace {

constexpr int ProgressionExperienceCap = 3000; // that ends the chain
const GameObjectAssetId PhoneCall("timeline_phone");

// Missions and encounters count when they are completed.
bool IsCountedLater(const ProgressionCounterId& counter)
{
	return counter.View() == "SideProgressionCounter" || counter.View() == "EncounterProgressionCounter";
}

} // namespace

void SideMissionChainController::Initialize()
{
	_subscriptions = {
		_signals.Subscribe<SideMissionCompletedSignal>([this](const SideMissionCompletedSignal& signal) {
			_completionFlow = _flows.Start(CompleteMission(signal.MissionInfo));
		}),
		_signals.Subscribe<SideMissionFailedSignal>([this] { _completionFlow = _flows.Start(FailMission()); }),
		_signals.Subscribe<DistrictProgressionCounterExperienceEarnedSignal>(
			[this](const DistrictProgressionCounterExperienceEarnedSignal& signal) { Earn(signal); }),
		_signals.Subscribe<BattlePassCounterExperienceEarnedSignal>(
			[this](const BattlePassCounterExperienceEarnedSignal& signal) { Earn(signal); }),
		_signals.Subscribe<EncounterCompletedSignal>([this] {
			if (IsFinished())
				_flows.Start(Finish(true));
		}),
	};
}

Flow<> SideMissionChainController::CompleteMission(std::shared_ptr<const IMissionInfo> mission)
{
	_signals.Tell(DeactivateEnemyIndicatorsSignal{});
	if (mission->HasCompleteScreen())
	{
		co_await ResourcesUtility::UnloadUnusedAssets();
		co_await Delay(1);
		co_await _completion.Execute(TriggerableActionTriggerType::SideMissionComplete);
	}
	co_await _sideMissions.DestroyCurrentMission();
	if (IsFinished())
		co_await Finish(false);
	else if (_game.Get().MissionChainState->IsSideMissionChainActive) // it may have ended meanwhile
		_next.OfferSideMissions();
}

Flow<> SideMissionChainController::FailMission()
{
	co_await ResourcesUtility::UnloadUnusedAssets();
	co_await Delay(1);
	co_await _completion.Execute(TriggerableActionTriggerType::SideMissionFail);
	co_await _sideMissions.DestroyCurrentMission();
	if (_game.Get().MissionChainState->IsSideMissionChainActive)
		_next.OfferSideMissions();
}

void SideMissionChainController::Earn(const ProgressionCounterExperienceEarnedSignal& signal)
{
	MissionChainState& chain = *_game.Get().MissionChainState;
	if (!chain.IsSideMissionChainActive)
		return;
	chain.CollectedProgressionExperience = SaturatedAdd(chain.CollectedProgressionExperience, signal.ExperienceEarned);
	_game.Save();
	if (!IsCountedLater(signal.ProgressionCounterId) && IsFinished())
		_flows.Start(Finish(true));
}

bool SideMissionChainController::IsFinished() const
{
	return _game.Get().MissionChainState->CollectedProgressionExperience >= ProgressionExperienceCap;
}

Flow<> SideMissionChainController::Finish(bool isMissionAbandoned)
{
	if (isMissionAbandoned && !_progress.Get().CurrentChainId().IsMissing())
	{
		_signals.Tell(StopMissionAnalyticsSignal{MissionState::CompleteWithFail, "MissionConflict"});
		_progress.Get().ResetCurrentChainId();
	}
	*_game.Get().MissionChainState = {};
	_game.Save();
	co_await _sideMissions.DestroyCurrentMission();
	co_await PlayPhoneCall();
	co_await _next.GoOn();
}

Flow<> SideMissionChainController::PlayPhoneCall()
{
	co_await UpdatesUntil([this] { return _shown.IsCurrentViewBattleScreen(); });
	_navigator.Show<EmptyScreenViewModel>();
	_windows.GetPopup<ResourcesPopupViewModel>(true)->Hide.Execute();
	_cutscenes.PrepareCutscene(PhoneCall);
	PutPlayerOnGround();
	const Ref<IUnit> player = _players.Player() ? Ref<IUnit>(*_players.Player()) : Ref<IUnit>();
	if (SceneObject* scene = _cutscenes.FindCutsceneObject(PhoneCall); scene && player)
		scene->SetPosition(player->Body().Position());
	if (player)
		player->State().Attributes().TryApply(UnitAttribute::CinematicPlaying);
	co_await _cutscenes.PlayCutscene(PhoneCall);
	if (player)
		player->State().Attributes().TryRemove(UnitAttribute::CinematicPlaying);
	_navigator.Show<BattleScreenViewModel>();
}

void SideMissionChainController::PutPlayerOnGround()
{
	IUnit* player = _players.Player();
	if (!player)
		return;
	IUnitBody& body = player->Body();
	const Ray down{body.ColliderCenter(), -body.Transform().Up()};
	if (const auto ground = Physics::Current().CastRay(down, body.Position().y, _layers.WalkableLayer))
		body.Transform().SetPosition(ground->Point);
}

} // namespace rooftop
