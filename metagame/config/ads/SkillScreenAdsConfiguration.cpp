/*
 * Finds the settings of the skill screen's ads in the provider's game config, anew on each call.
 */
#include "metagame/config/ads/SkillScreenAdsConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"

namespace rooftop {

const SkillScreenAdsConfig& SkillScreenAdsConfiguration::Config() const
{
	return Need(_provider.Get().SkillScreenAds, "SkillScreenAds");
}

} // namespace rooftop
