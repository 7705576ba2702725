/*
 * Finds the unlock info of a feature in the game config by its name. The config entry is itself
 * the info, so it is returned as its base type without copying.
 */
#include "metagame/config/features/FeatureUnlockConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/features/FeatureUnlockConfig.h"

namespace rooftop {

const IFeatureUnlockInfo& FeatureUnlockConfiguration::GetFeatureUnlockInfo(FeatureName featureName) const
{
	return Found(FindFirst(_provider.Get().FeatureUnlockSet, &FeatureUnlockConfig::FeatureName, featureName),
		"Can't find {0} for feature name {1}", "FeatureUnlockConfig", featureName);
}

} // namespace rooftop
