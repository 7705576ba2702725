/*
 * Gives access to the configured environments through the provider, without a copy of the list.
 */
#pragma once

#include "metagame/config/world/IEnvironmentByCampaignLevelSetConfiguration.h"

namespace rooftop {

class IGameConfigProvider;

class EnvironmentByCampaignLevelSetConfiguration final : public IEnvironmentByCampaignLevelSetConfiguration
{
public:
	explicit EnvironmentByCampaignLevelSetConfiguration(IGameConfigProvider& gameConfigProvider)
		: _gameConfigProvider(gameConfigProvider) {}

	const List<Owned<EnvironmentByCampaignLevelConfig>>& EnvironmentByCampaignLevelConfigs() const override;

private:
	// Not owned. It is asked on each call, so it must outlive this object.
	IGameConfigProvider& _gameConfigProvider;
};

} // namespace rooftop
