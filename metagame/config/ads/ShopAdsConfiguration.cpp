/*
 * Finds the settings of the shop's chest in the provider's game config, anew on each call.
 */
#include "metagame/config/ads/ShopAdsConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"

namespace rooftop {

const ShopAdsConfig& ShopAdsConfiguration::Config() const
{
	return Need(_provider.Get().ShopAdsConfig, "ShopAdsConfig");
}

} // namespace rooftop
