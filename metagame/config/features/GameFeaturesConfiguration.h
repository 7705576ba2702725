/*
 * Declares the access to the feature switches, through a provider that must outlive this object.
 */
#pragma once

#include "metagame/config/features/IGameFeaturesConfiguration.h"

namespace rooftop {

class IGameConfigProvider;

class GameFeaturesConfiguration final : public IGameFeaturesConfiguration
{
public:
	explicit GameFeaturesConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	const GameFeaturesConfig& Get() const override;

private:
	IGameConfigProvider& _provider;
};

} // namespace rooftop
