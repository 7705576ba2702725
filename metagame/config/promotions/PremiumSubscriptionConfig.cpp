/*
 * Registers the subscription's members, with the full ContentItem that the header merely declares.
 */
#include "metagame/config/promotions/PremiumSubscriptionConfig.h"

#include "metagame/contents/ContentItem.h"

namespace rooftop {

DESCRIBE(PremiumSubscriptionConfig, PurchaseId, DailyRewardTimerMinutes, DailyReward,
	CampaignPlusSideLevelRequired, InterstitialStep, DailyShowCount)

} // namespace rooftop
