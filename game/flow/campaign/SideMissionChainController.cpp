/*
 * Drives the side missions by signals. A won or lost mission is cleared away and leads to the next
 * offer, while the experience earned adds up in the saved MissionChainState. Once that reaches the
 * cap, Finish ends the choice, plays the phone call and lets NextMission go on. _completionFlow
 * holds the flow started last, from which IsBetweenMissions answers.
 */
#include "game/flow/campaign/SideMissionChainController.h"

#include "base/events/SignalBus.h"
#include "base/maths/Saturate.h"
#include "engine/flow/Waits.h"
#include "game/flow/campaign/NextMission.h"
#include "game/flow/campaign/PhoneCall.h"
#include "game/flow/campaign/SideMissionChoice.h"
#include "game/interactions/IMissionActionsChain.h"
#include "game/interactions/TriggerableActionTriggerType.h"
#include "game/missions/ICampaignMissionDatabase.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISideMissions.h"
#include "game/missions/MissionState.h"
#include "game/signals/EncounterSignals.h"
#include "game/signals/IndicatorSignals.h"
#include "game/signals/MissionAnalyticSignals.h"
#include "game/signals/MissionSignals.h"
#include "metagame/rules/battlepass/BattlePassSignals.h"
#include "metagame/rules/districts/DistrictSignals.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/missions/ISideMissionProgressProvider.h"
#include "metagame/rules/missions/SideMissionProgress.h"
#include "metagame/state/GameState.h"
#include "metagame/state/MissionChainState.h"
#include "studio/ResourcesUtility.h"

namespace rooftop {

namespace {

constexpr int ProgressionExperienceCap = 3000; // that ends the chain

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
			// Kept twice, because a Finish started meanwhile replaces _completionFlow, and it
			// still has to know whether this flow is running.
			_completionFlow = _rewards = _flows.Start(CompleteMission(signal.MissionInfo));
		}),
		_signals.Subscribe<SideMissionFailedSignal>([this] { _completionFlow = _flows.Start(FailMission()); }),
		_signals.Subscribe<DistrictProgressionCounterExperienceEarnedSignal>(
			[this](const DistrictProgressionCounterExperienceEarnedSignal& signal) { Earn(signal); }),
		_signals.Subscribe<BattlePassCounterExperienceEarnedSignal>(
			[this](const BattlePassCounterExperienceEarnedSignal& signal) { Earn(signal); }),
		_signals.Subscribe<EncounterCompletedSignal>([this] {
			if (IsFinished())
				_completionFlow = _flows.Start(Finish(true));
		}),
	};
}

void SideMissionChainController::TryBegin(int completedLevel)
{
	// Only a level that ends its chain and has side missions enabled gets past this; after others
	// the state stays as it was.
	if (_campaign.HasNextMissionInChain(completedLevel) || !_campaign.IsSideMissionsEnabledOnComplete(completedLevel))
		return;
	_game.Get().MissionChainState->IsSideMissionChainActive = true;
	_game.Save();
}

Flow<> SideMissionChainController::CompleteMission(std::shared_ptr<const IMissionInfo> mission)
{
	_signals.Tell(DeactivateEnemyIndicatorsSignal{});
	// A mission without such a screen skips the pause and the actions, and is destroyed at once.
	if (mission->HasCompleteScreen())
	{
		co_await ResourcesUtility::UnloadUnusedAssets();
		co_await Delay(1);
		co_await _completion.Execute(TriggerableActionTriggerType::SideMissionComplete);
	}
	co_await _sideMissions.DestroyCurrentMission();
	if (IsFinished())
		co_await Finish(false);
	else
		co_await OfferNext();
}

Flow<> SideMissionChainController::FailMission()
{
	co_await ResourcesUtility::UnloadUnusedAssets();
	co_await Delay(1);
	co_await _completion.Execute(TriggerableActionTriggerType::SideMissionFail);
	co_await _sideMissions.DestroyCurrentMission();
	co_await OfferNext();
}

// Unless the campaign goes on meanwhile.
Flow<> SideMissionChainController::OfferNext()
{
	// With the choice off, neither call is made. With it on, GoOn runs only if TryOffer returns
	// false.
	if (_choice.IsOn() && !_choice.TryOffer())
		co_await _next.GoOn();
}

void SideMissionChainController::Earn(const ProgressionCounterExperienceEarnedSignal& signal)
{
	MissionChainState& chain = *_game.Get().MissionChainState;
	if (!chain.IsSideMissionChainActive)
		return;
	// Saturated, so a huge sum stops at the limit of the type and still counts as past the cap,
	// where a wrapped one could fall below it.
	chain.CollectedProgressionExperience = SaturatedAdd(chain.CollectedProgressionExperience, signal.ExperienceEarned);
	_game.Save();
	// For the two counters left out here the sum has grown all the same, but the cap is checked
	// later, by CompleteMission or the handler of EncounterCompletedSignal.
	if (!IsCountedLater(signal.ProgressionCounterId) && IsFinished())
		_completionFlow = _flows.Start(Finish(true));
}

bool SideMissionChainController::IsFinished() const
{
	// Reaching the cap is enough: 2950 and 50 more make 3000 and end the chain, while 2999
	// doesn't.
	return _game.Get().MissionChainState->CollectedProgressionExperience >= ProgressionExperienceCap;
}

Flow<> SideMissionChainController::Finish(bool isMissionAbandoned)
{
	// The analytics hear of a failure only if a chain is current, not when experience ends the
	// rest between two missions.
	if (isMissionAbandoned && !_progress.Get().CurrentChainId().IsMissing())
	{
		_signals.Tell(StopMissionAnalyticsSignal{MissionState::CompleteWithFail, "MissionConflict"});
		_choice.Forget();
	}
	_choice.End();
	co_await _sideMissions.DestroyCurrentMission();
	// CompleteMission passes false since it awaits Finish itself: _rewards is then the very flow
	// that is running, and a wait for its end would last forever.
	if (isMissionAbandoned) // or its last enemy brought the experience, and the player still sees what he gets for it
		co_await UpdatesUntil([this] { return !_rewards.IsPending(); });
	co_await _call.Play();
	co_await _next.GoOn();
}

} // namespace rooftop
