/*
 * Declares the lookup of unlock infos. The provider is held by reference and must outlive this
 * object.
 */
#pragma once

#include "metagame/config/features/IFeatureUnlockConfiguration.h"

namespace rooftop {

class IGameConfigProvider;

class FeatureUnlockConfiguration final : public IFeatureUnlockConfiguration
{
public:
	explicit FeatureUnlockConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	const IFeatureUnlockInfo& GetFeatureUnlockInfo(FeatureName featureName) const override;

private:
	IGameConfigProvider& _provider;
};

} // namespace rooftop
