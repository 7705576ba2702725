/*
 * Reads the settings of the offer without ads from the current game config.
 */
#include "metagame/config/promotions/PromoNoAdsConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"

namespace rooftop {

bool PromoNoAdsConfiguration::IsCampaignPlusSideLevelSatisfy(int campaignPlusSideLevel) const
{
	// The required level itself is enough: with 5 required, 5 passes and 4 does not.
	return campaignPlusSideLevel >= Config().CampaignPlusSideLevelRequired;
}

const PromoNoAdsConfig& PromoNoAdsConfiguration::Config() const
{
	return Need(_provider.Get().PromoNoAds, "PromoNoAds");
}

} // namespace rooftop
