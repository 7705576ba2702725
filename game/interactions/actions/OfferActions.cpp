/*
 * Opens the offer windows and, once an offer has hidden, has the claim controller present the
 * content that was queued. The promo premium functions only choose a reason and whether a repeat
 * is allowed; `PromoPremiumOffer::Show` holds the common checks and the waiting for all of them.
 * Flows end early without a window when a condition fails, so a chain of actions simply moves on
 * to the next. The daily reward window is the one that is opened without being waited for.
 */
#include "game/interactions/actions/OfferActions.h"

#include "engine/phone/IStore.h"
#include "game/flow/IActivitiesCompletionTrackingService.h"
#include "game/flow/ISceneLoadService.h"
#include "game/interactions/IContentClaimController.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/promotions/IPremiumSubscriptionService.h"
#include "metagame/rules/promotions/IPromoPremiumOfferService.h"
#include "metagame/rules/shop/IOfferService.h"
#include "ui/navigation/IPopupProvider.h"
#include "ui/navigation/ShowUntilHidden.h"
#include "ui/shop/PremiumSubscriptionDailyRewardViewModel.h"
#include "ui/shop/PremiumSubscriptionOfferViewModel.h"
#include "ui/shop/PromoCharacterOfferViewModel.h"
#include "ui/shop/PromoPremiumOfferViewModel.h"

namespace rooftop {

Flow<> PromoPremiumOffer::Show(OfferShowReason reason, bool showOnce)
{
	const std::optional<OfferId> offer = _promotions.FindOfferId(reason);
	// The order matters: `offer` is tested before `WasShown` reads it. `WasShown` is asked only
	// when showOnce is set, and for this reason alone, so the same offer can still come up under
	// another reason.
	if (_scenes.IsSceneLoading() || !IStore::Current().IsOpen() || !offer
		|| (showOnce && _offers.WasShown(*offer, reason)))
		co_return;
	const auto popup = _popups.Get<PromoPremiumOfferViewModel>(true);
	// The window gets its offer and reason before it is shown, since it decides by itself whether
	// to stay.
	popup->OfferId = *offer;
	popup->Reason = reason;
	co_await ShowUntilHidden(popup);
	co_await _claims.ClaimEnqueuedContent();
}

bool PromoPremiumOffer::IsPopupsAtStartDisabled() const { return _features.Get().IsPopupsAtStartDisabled; }

Flow<> ShowPromoPremiumOfferPopupOnCampaignMissionComplete(PromoPremiumOffer& offer)
{
	// Passing false lets the same offer return after each campaign mission, while the other
	// reasons skip one that was already shown.
	return offer.Show(OfferShowReason::MissionComplete, false);
}

Flow<> ShowPromoPremiumOfferPopupOnArenaComplete(PromoPremiumOffer& offer)
{
	return offer.Show(OfferShowReason::ArenaComplete, true);
}

Flow<> ShowPromoPremiumOfferPopupOnAnyActivityComplete(PromoPremiumOffer& offer)
{
	return offer.Show(OfferShowReason::AnyActivityComplete, true);
}

Flow<> ShowPromoPremiumOfferPopupOnStart(PromoPremiumOffer& offer)
{
	// With popups switched off at the start this ends at once, and
	// `TryShowDelayedPromoPremiumOfferPopup` can bring the offer later. Both use the Startup
	// reason with showOnce, so an offer seen through one isn't repeated by the other.
	if (!offer.IsPopupsAtStartDisabled())
		co_await offer.Show(OfferShowReason::Startup, true);
}

Flow<> TryShowDelayedPromoPremiumOfferPopup(PromoPremiumOffer& offer, IActivitiesCompletionTrackingService& activities)
{
	// An exact match: nothing is shown at 0, and from 2 on the chance has passed.
	if (activities.CompletedActivities() == 1)
		co_await offer.Show(OfferShowReason::Startup, true);
}

Flow<> ShowPromoCharacterOfferPopup(IPopupProvider& popups, ICampaignLevelProvider& campaign, IContentClaimController& claims)
{
	const auto popup = popups.Get<PromoCharacterOfferViewModel>(true);
	popup->CampaignLevel = campaign.CurrentLevel();
	popup->OfferShowReason = OfferShowReason::MissionComplete;
	co_await ShowUntilHidden(popup);
	co_await claims.ClaimEnqueuedContent();
}

Flow<> ShowPremiumSubscriptionDailyRewardsPopup::Trigger()
{
	if (_subscription.CanClaimDailyReward())
		_popups.Show<PremiumSubscriptionDailyRewardViewModel>({}, true);
	co_return;
}

Flow<> ShowPremiumSubscriptionOfferAtStartup(IPopupProvider& popups, IContentClaimController& claims)
{
	const auto popup = popups.Get<PremiumSubscriptionOfferViewModel>(true);
	popup->OfferShowReason.Set(OfferShowReason::Startup);
	co_await ShowUntilHidden(popup);
	// Claiming before the window has hidden would miss content that is queued while it is open.
	co_await claims.ClaimEnqueuedContent();
}

} // namespace rooftop
