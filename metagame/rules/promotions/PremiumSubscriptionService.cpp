/*
 * Hands out the subscription's rewards and decides when its popup may appear. Each action on the
 * timer fetches a subscription from the provider, and each reward passes through Give, which
 * reports it and applies it. The popup's showings are kept in one log entry in the saved state,
 * which CanShowOffer reads and ShowOffer writes.
 */
#include "metagame/rules/promotions/PremiumSubscriptionService.h"

#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/config/promotions/IPremiumSubscriptionConfiguration.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/core/OfferShowReason.h"
#include "metagame/rules/analytics/ICashFlowAnalyticSender.h"
#include "metagame/rules/game/IDateTimeProvider.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/game/Timer.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/promotions/IPremiumSubscription.h"
#include "metagame/rules/promotions/IPremiumSubscriptionProvider.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/state/GameState.h"
#include "metagame/state/LogEntry.h"
#include "metagame/state/PremiumSubscriptionState.h"

namespace rooftop {

bool PremiumSubscriptionService::CanClaimDailyReward() const { return _subscription.Get()->CanClaimDailyReward(); }

ContentItem PremiumSubscriptionService::ClaimDailyReward()
{
	std::unique_ptr<IPremiumSubscription> subscription = _subscription.Get();
	ContentItem reward = subscription->DailyReward();
	// This throws if nothing can be claimed yet, so it must come before Give. While the
	// subscription is switched off it does nothing, and the reward of 0 cash is passed on.
	subscription->ClaimDailyReward();
	return Give(std::move(reward));
}

ContentItem PremiumSubscriptionService::Subscribe()
{
	// Restarted without a check, so that the wait for the next reward begins with the purchase.
	_subscription.Get()->RefreshDailyRewardTimer();
	return Give(_configuration.DailyReward()); // he has paid for it, also if it was switched off since
}

ContentItem PremiumSubscriptionService::Give(ContentItem reward)
{
	_cashFlow.EarnedFromSubscription(reward.Content.Get());
	_contents.TryApplyContent(reward.Content.Share());
	return reward;
}

void PremiumSubscriptionService::RefreshDailyRewardTimer()
{
	_subscription.Get()->RefreshDailyRewardTimer();
	_storage.Save();
}

bool PremiumSubscriptionService::CanShowOffer(OfferShowReason reason)
{
	if (!_features.Get().IsPremiumSubscriptionEnabled || !_features.Get().IsInAppPurchaseEnabled)
		return false;
	// Cheats pass over the campaign level and the log, but not over the feature switches above.
	if (reason == OfferShowReason::Cheats)
		return true;
	if (!_configuration.IsCampaignPlusSideLevelSatisfy(_campaign.CurrentCampaignPlusSideLevel()))
		return false;
	const LogEntry* log = _storage.Get().PremiumSubscription->ShowLog.Get();
	// Any entry of today holds back the popup at startup, also one that was written after an ad.
	if (reason == OfferShowReason::Startup)
		return !log || !_afterAds.IsOfToday(*log);
	// IsDue uses up the current ad count, so it is asked last, and not for other reasons.
	return reason == OfferShowReason::AfterInterstitial
		&& _afterAds.IsDue(_configuration.InterstitialStep(), _configuration.DailyShowCount(), log);
}

void PremiumSubscriptionService::ShowOffer(OfferShowReason reason)
{
	// A popup shown by cheats leaves no trace in the log.
	if (reason != OfferShowReason::Startup && reason != OfferShowReason::AfterInterstitial)
		return;
	Owned<LogEntry>& log = _storage.Get().PremiumSubscription->ShowLog;
	if (!log)
		log = New;
	// After two showings behind ads the count is 2, and another startup that day leaves it so. The
	// first startup of the next day sets it to 0, and the next showing after an ad makes it 1.
	if (reason == OfferShowReason::AfterInterstitial)
		_afterAds.Count(*log);
	else if (!_afterAds.IsOfToday(*log))
		*log = {0, _clock.UtcNow()}; // of the day's showings only those after ads are limited
	_storage.Save();
}

} // namespace rooftop
