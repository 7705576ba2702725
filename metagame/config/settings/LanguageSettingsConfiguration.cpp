/*
 * Fetches the language part from the provider's current configuration at each call, and needs it
 * to exist.
 */
#include "metagame/config/settings/LanguageSettingsConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"

namespace rooftop {

const LanguageSettingsConfig& LanguageSettingsConfiguration::Config() const
{
	return Need(_provider.Get().LanguageSettings, "LanguageSettings");
}

} // namespace rooftop
