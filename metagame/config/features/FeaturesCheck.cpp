/*
 * Checks the feature settings and makes the switches known as ids that conditions can refer to.
 */
#include "base/ids/FeatureId.h"
#include "metagame/config/ConfigCheck.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/features/ButtonVisibilityConfig.h"
#include "metagame/config/features/FeatureUnlockConfig.h"
#include "metagame/config/features/GameFeaturesConfig.h"

namespace rooftop {

void CheckFeatures(const GameConfig& config, ConfigCheck& check)
{
	// Takes the same bool members that GameFeaturesConfig::Find can answer for, so a new switch
	// needs no line here. PortalMissions is a record and gets no id.
	for (const Member& feature : AllMembers(*DescriptionOf<GameFeaturesConfig>()))
		if (feature.Type->Shape == Shape::Bool)
			check.Define(FeatureId(feature.Name)); // for conditions
	check.Part(config.GameFeatures);
	check.SomeForEach(config.FeatureUnlockSet, &FeatureUnlockConfig::FeatureName);
	// The lookups take the first match, so a repeated entry would be ignored.
	check.Advise([&] {
		check.Unique(config.FeatureUnlockSet, &FeatureUnlockConfig::FeatureName);
		check.Unique(config.ButtonVisibilitySet, &ButtonVisibilityConfig::ButtonFamily);
	});
}

} // namespace rooftop
