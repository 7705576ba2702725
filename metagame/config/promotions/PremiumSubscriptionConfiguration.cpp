#include "metagame/config/promotions/PremiumSubscriptionConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/promotions/PremiumSubscriptionConfig.h"
#include "metagame/config/shop/IInAppPurchaseConfiguration.h"
#include "metagame/contents/ContentItem.h"

namespace rooftop {

InAppPurchaseId PremiumSubscriptionConfiguration::PurchaseId() const
{
	return Config().PurchaseId;
}

InAppProductId PremiumSubscriptionConfiguration::ProductId() const
{
	return _purchases.GetProductId(PurchaseId());
}

ContentItem PremiumSubscriptionConfiguration::DailyReward() const
{
	return Need(Config().DailyReward, "DailyReward").Clone();
}

float PremiumSubscriptionConfiguration::DailyRewardTimerMinutes() const
{
	return Config().DailyRewardTimerMinutes;
}

void PremiumSubscriptionConfiguration::SetDailyRewardTimerMinutes(float minutes)
{
	Config().DailyRewardTimerMinutes = minutes;
}

int PremiumSubscriptionConfiguration::InterstitialStep() const
{
	return Config().InterstitialStep;
}

int PremiumSubscriptionConfiguration::DailyShowCount() const
{
	return Config().DailyShowCount;
}

bool PremiumSubscriptionConfiguration::IsCampaignPlusSideLevelSatisfy(int campaignPlusSideLevel) const
{
	return campaignPlusSideLevel >= Config().CampaignPlusSideLevelRequired;
}

PremiumSubscriptionConfig& PremiumSubscriptionConfiguration::Config() const
{
	return Need(_provider.Get().PremiumSubscription, "PremiumSubscription");
}

} // namespace rooftop
