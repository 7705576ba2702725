/*
 * Fetches the sounds part from the provider's current configuration at each call, and needs it to
 * exist.
 */
#include "metagame/config/settings/SoundsConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"

namespace rooftop {

const SoundsConfig& SoundsConfiguration::Config() const
{
	return Need(_provider.Get().SoundsConfig, "SoundsConfig");
}

} // namespace rooftop
