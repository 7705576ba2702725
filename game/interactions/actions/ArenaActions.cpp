/*
 * Shows the player's progress, new hero and countdown between arena missions. Each flow returns at
 * once if there is nothing to show, and otherwise lasts until its screen is done with. Both popups
 * follow one order: subscribe to the hiding, execute the command to show, then wait for the
 * completion source.
 */
#include "game/interactions/actions/ArenaActions.h"

#include "base/ids/InterstitialPlacementName.h"
#include "engine/flow/CompletionSource.h"
#include "game/ads/IInterstitials.h"
#include "game/interactions/IContentClaimController.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/rules/missions/ArenaSet.h"
#include "metagame/rules/missions/IArenaSetProvider.h"
#include "ui/battle/arena/ArenaMissionCompleteProgressPopupViewModel.h"
#include "ui/battle/arena/NextArenaLevelPopupViewModel.h"
#include "ui/navigation/IPopupProvider.h"

#include <algorithm>

namespace rooftop {

Flow<> ShowArenaCharacterObtainedScreen::Trigger()
{
	const Contents rewards = _arenas.Get().CurrentRewards();
	const auto hero = std::ranges::find_if(rewards,
		[](const auto& reward) { return dynamic_cast<const CharacterContent*>(reward.get()) != nullptr; });
	if (hero == rewards.end())
		co_return;
	// With two heroes among the rewards, only the first is enqueued.
	_claims.EnqueueContent(Contents(1, *hero));
	co_await _claims.ClaimEnqueuedContent();
}

Flow<> ShowArenaMissionCompleteProgress::Trigger()
{
	if (_arenas.Get().CurrentArenaId().IsMissing())
		co_return;
	const auto popup = _popups.Get<ArenaMissionCompleteProgressPopupViewModel>(true);
	const CompletionSource<> hidden;
	// Subscribed before the popup is shown, so that even an immediate hiding ends the wait.
	const Subscription hide = popup->HideNotification.Subscribe([hidden] { hidden.Succeed(); });
	// Ends with this flow, so a bar that fills after the popup was hidden requests no ad.
	const Subscription full = popup->FillProgressCompleted.Subscribe(
		[this] { _interstitials.Request(InterstitialPlacementName::AfterArena); });
	popup->ShowNotification.Execute();
	co_await hidden.Task();
}

Flow<> ShowNextArenaLevelTimer(IArenaSetProvider& arenas, IPopupProvider& popups)
{
	if (arenas.Get().CurrentArenaId().IsMissing())
		co_return;
	const auto popup = popups.Get<NextArenaLevelPopupViewModel>(true);
	const CompletionSource<> hidden;
	// Must live until the wait is over, since nothing else completes `hidden`.
	const Subscription hide = popup->HideTimer.Subscribe([hidden] { hidden.Succeed(); });
	popup->ShowTimer.Execute();
	co_await hidden.Task();
}

} // namespace rooftop
