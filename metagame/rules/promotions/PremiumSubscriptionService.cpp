#include "metagame/rules/promotions/PremiumSubscriptionService.h"

#include "metagame/contents/ContentItem.h"
#include "metagame/rules/analytics/ICashFlowAnalyticSender.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/promotions/IPremiumSubscription.h"
#include "metagame/rules/promotions/IPremiumSubscriptionProvider.h"
#include "metagame/rules/rewards/IContentService.h"

namespace rooftop {

bool PremiumSubscriptionService::CanClaimDailyReward() const { return _subscription.Get()->CanClaimDailyReward(); }

ContentItem PremiumSubscriptionService::ClaimDailyReward()
{
	std::unique_ptr<IPremiumSubscription> subscription = _subscription.Get();
	ContentItem reward = subscription->DailyReward();
	subscription->ClaimDailyReward();
	_cashFlow.EarnedFromSubscription(reward.Content.Get());
	_contents.TryApplyContent(reward.Content.Share());
	return reward;
}

void PremiumSubscriptionService::RefreshDailyRewardTimer()
{
	_subscription.Get()->RefreshDailyRewardTimer();
	_storage.Save();
}

} // namespace rooftop
