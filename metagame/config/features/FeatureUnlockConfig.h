/*
 * Adds to the unlock info the feature by which it is looked up.
 */
#pragma once

#include "base/records/Describe.h"
#include "metagame/core/FeatureName.h"
#include "metagame/info/IFeatureUnlockInfo.h"

namespace rooftop {

struct FeatureUnlockConfig : IFeatureUnlockInfo
{
	// The type is qualified because the member has the same name.
	rooftop::FeatureName FeatureName = rooftop::FeatureName::Heroes;

	DESCRIBED(FeatureUnlockConfig)
};

} // namespace rooftop
