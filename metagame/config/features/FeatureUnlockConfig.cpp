/*
 * Lists by name the members that describe a feature's unlock message.
 */
#include "metagame/config/features/FeatureUnlockConfig.h"

namespace rooftop {

DESCRIBE(FeatureUnlockConfig, FeatureName, BodyIcon, LocalizedHeaderTextKey, LocalizedBodyTextKey,
	LocalizedBottomTextKey)

} // namespace rooftop
