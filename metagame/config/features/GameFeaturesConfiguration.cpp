/*
 * Hands out the feature switches from the provider's current config, without keeping a copy that
 * could go stale.
 */
#include "metagame/config/features/GameFeaturesConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/features/GameFeaturesConfig.h"

namespace rooftop {

const GameFeaturesConfig& GameFeaturesConfiguration::Get() const
{
	return Need(_provider.Get().GameFeatures, "GameFeatures");
}

} // namespace rooftop
