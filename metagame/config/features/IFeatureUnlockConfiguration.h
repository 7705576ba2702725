/*
 * Gives the unlock info for a feature as an interface, without exposing the config record.
 */
#pragma once

#include "metagame/core/FeatureName.h"

namespace rooftop {

struct IFeatureUnlockInfo;

class IFeatureUnlockConfiguration
{
public:
	virtual ~IFeatureUnlockConfiguration() = default;

	virtual const IFeatureUnlockInfo& GetFeatureUnlockInfo(FeatureName featureName) const = 0;
};

} // namespace rooftop
