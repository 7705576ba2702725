/*
 * Fetches the ANRWatchDog part from the provider's configuration at each call, with Need guarding
 * against a missing one.
 */
#include "metagame/config/settings/ANRWatchDogConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"

namespace rooftop {

const ANRWatchDogConfig& ANRWatchDogConfiguration::Config() const
{
	return Need(_provider.Get().ANRWatchDog, "ANRWatchDog");
}

} // namespace rooftop
