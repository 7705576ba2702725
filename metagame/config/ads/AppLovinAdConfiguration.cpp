/*
 * Finds the AppLovin settings within the ad settings, starting from the provider's game config on
 * each call.
 */
#include "metagame/config/ads/AppLovinAdConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/ads/AdConfig.h"

namespace rooftop {

const AppLovinAdConfig& AppLovinAdConfiguration::Config() const
{
	return Need(Need(_provider.Get().Ad, "Ad").AppLovinAd, "AppLovinAd");
}

} // namespace rooftop
