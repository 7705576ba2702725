/*
 * Answers questions about the premium subscription from the current game config, and asks the
 * purchase configuration for the store product.
 */
#include "metagame/config/promotions/PremiumSubscriptionConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/shop/IInAppPurchaseConfiguration.h"
#include "metagame/contents/ContentItem.h"

namespace rooftop {

InAppProductId PremiumSubscriptionConfiguration::ProductId() const
{
	return _purchases.GetProductId(PurchaseId());
}

ContentItem PremiumSubscriptionConfiguration::DailyReward() const
{
	// Cloned so that the caller can change or keep its reward without touching the config.
	return Need(Config().DailyReward, "DailyReward").Clone();
}

bool PremiumSubscriptionConfiguration::IsCampaignPlusSideLevelSatisfy(int campaignPlusSideLevel) const
{
	// The required level itself counts: with 10 required, 10 satisfies and 9 doesn't.
	return campaignPlusSideLevel >= Config().CampaignPlusSideLevelRequired;
}

// Although const, this returns a mutable reference, so a write through it changes the shared
// config.
PremiumSubscriptionConfig& PremiumSubscriptionConfiguration::Config() const
{
	return Need(_provider.Get().PremiumSubscription, "PremiumSubscription");
}

} // namespace rooftop
