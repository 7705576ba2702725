/*
 * Answers for the skill screen's ads straight from the game config, through Config() and without a
 * cached copy.
 */
#pragma once

#include "metagame/config/ads/ISkillScreenAdsConfiguration.h"
#include "metagame/config/ads/SkillScreenAdsConfig.h"

namespace rooftop {

class IGameConfigProvider;

class SkillScreenAdsConfiguration final : public ISkillScreenAdsConfiguration
{
public:
	explicit SkillScreenAdsConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	int CooldownMinutes() const override { return Config().CooldownMinutes; }

private:
	const SkillScreenAdsConfig& Config() const;

	// Not owned: the provider must outlive this object.
	IGameConfigProvider& _provider;
};

} // namespace rooftop
