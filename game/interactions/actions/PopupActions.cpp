/*
 * Shows the popups that aren't promo offers, and plays the hero's win animation with his input
 * switched off. The popups check their conditions first, then fill in the view model and wait
 * until the window has hidden, so that the next action doesn't open over it. The community links
 * share one helper and differ in the reason that they pass and in what must hold before it is
 * called. The win animation holds a reference to the hero across several waits and so tests it
 * again after each.
 */
#include "game/interactions/actions/PopupActions.h"

#include "engine/flow/Waits.h"
#include "game/core/GameTime.h"
#include "game/flow/IActivitiesCompletionTrackingService.h"
#include "game/interactions/IContentClaimController.h"
#include "game/movement/ComeToRest.h"
#include "game/movement/IUnitInput.h"
#include "game/units/AnimatorTriggerInfo.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitState.h"
#include "game/units/IsDead.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/rules/dailyrewards/DailyRewardSequence.h"
#include "metagame/rules/dailyrewards/IDailyRewardSequenceProvider.h"
#include "metagame/rules/dailyrewards/IDailyRewardSequenceService.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/GameState.h"
#include "ui/navigation/IPopupProvider.h"
#include "ui/navigation/ShowUntilHidden.h"
#include "ui/popups/CommunityLinkViewModel.h"
#include "ui/popups/ForceUpdateViewModel.h"
#include "ui/popups/NewFeatureUpdatePopupViewModel.h"
#include "ui/rewards/DailyRewardsPopupViewModel.h"

namespace rooftop {

namespace {

Flow<> ShowCommunityLinks(IPopupProvider& popups, OfferShowReason reason)
{
	const auto popup = popups.Get<CommunityLinkViewModel>(true);
	popup->OfferShowReason = reason;
	co_await ShowUntilHidden(popup);
}

} // namespace

Flow<> TryShowForceUpdatePopupAtStartup(IPopupProvider& popups)
{
	return ShowUntilHidden(popups.Get<ForceUpdateViewModel>(true));
}

Flow<> ShowNewFeatureUpdatePopup::Trigger()
{
	// Reads the flag and sets it in one step: the first call gets false and goes on, and later
	// calls get true and leave.
	if (std::exchange(_game.Get().IsNewFeatureScreenShown, true))
		co_return;
	// Saved before the window opens, so a game that is closed while the window is up doesn't show
	// it again.
	_game.Save();
	co_await ShowUntilHidden(_popups.Get<NewFeatureUpdatePopupViewModel>(true));
}

Flow<> ShowWeeklyDailyRewardAtStartUp(IPopupProvider& popups, IDailyRewardSequenceService& rewards,
	IDailyRewardSequenceProvider& calendars, IContentClaimController& claims, IGameFeaturesConfiguration& features)
{
	// Asked before the feature switch is looked at, so the first entry is noted even while the
	// weekly rewards are off. On that first entry the popup stays away.
	const bool isFirstTime = rewards.TryFirstEnter(DailyRewardSequenceId::Weekly);
	if (isFirstTime || !features.Get().IsWeeklyDailyRewardsEnabled)
		co_return;
	const DailyRewardSequence calendar = calendars.Get(DailyRewardSequenceId::Weekly);
	// Leaves unless a reward can be collected now and the calendar isn't finished yet.
	if (!calendar.HasRewardToCollect() || calendar.IsAllRewardsCollected())
		co_return;
	const auto popup = popups.Get<DailyRewardsPopupViewModel>(true);
	popup->SelectedDailyRewardSet.Set(DailyRewardSequenceId::Weekly);
	popup->OpeningReason = OpeningReasonType::Auto;
	co_await ShowUntilHidden(popup);
	co_await claims.ClaimEnqueuedContent();
}

Flow<> TryShowCommunityLinkPopup(IPopupProvider& popups)
{
	return ShowCommunityLinks(popups, OfferShowReason::MissionComplete);
}

Flow<> TryShowCommunityLinkPopupAtStartup(IPopupProvider& popups, IGameFeaturesConfiguration& features)
{
	if (!features.Get().IsPopupsAtStartDisabled)
		co_await ShowCommunityLinks(popups, OfferShowReason::Startup);
}

Flow<> TryShowDelayedCommunityLinkPopup(IPopupProvider& popups, IActivitiesCompletionTrackingService& activities)
{
	// The delayed premium offer waits for a count of 1 and this one for exactly 2, so the two
	// don't follow the same activity.
	if (activities.CompletedActivities() == 2)
		co_await ShowCommunityLinks(popups, OfferShowReason::Startup);
}

int PlayCharacterWinAnimation::Priority() const
{
	// `TriggerAsync` runs higher priorities first. With 10 the animation goes ahead of lower ones,
	// such as a popup of priority 0; with 0 it stays behind those of equal priority that were
	// registered before it.
	return _features.Get().UseCustomInputDisableDelayForWinAnimation ? 0 : 10;
}

Flow<> PlayCharacterWinAnimation::Trigger()
{
	const Ref<IUnit> hero = _players.Player();
	const AnimatorTriggerInfo* joy = hero ? hero->TryGetWinAnimation() : nullptr;
	if (!joy || IsDead(*hero))
		co_return;
	co_await ComeToRest(hero);
	// Coming to rest can take many frames, in which the hero may have gone, so the reference is
	// tested again before use.
	if (!hero || !hero->State().DisableMovementInput())
		co_return; // the player has him back already
	// The trigger's own result is the time to wait, unless the feature replaces it with half a
	// second. If the result is 2.0, the player then has control back after 0.5, whether or not the
	// animation has finished.
	float seconds = hero->Animator().SetTrigger(*joy);
	if (_features.Get().UseCustomInputDisableDelayForWinAnimation)
		seconds = 0.5f;
	const double end = GameTime() + seconds;
	// The lambda refers to locals of this coroutine, which stay alive because the wait is finished
	// before the function goes on.
	co_await UpdatesUntil([&] { // another hero may take over
		return GameTime() >= end || !hero || _players.Player() != hero.Get();
	});
	// Given back to the hero who lost it, even if another has taken over; otherwise he would stay
	// without input.
	if (hero)
		hero->Input().EnableInput(true);
}

} // namespace rooftop
