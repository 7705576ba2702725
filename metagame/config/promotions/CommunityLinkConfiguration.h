/*
 * Exposes the community link's settings one by one. Each getter reads the current game config
 * through Config(), so a replaced config takes effect at the next call.
 */
#pragma once

#include "metagame/config/promotions/CommunityLinkConfig.h"
#include "metagame/config/promotions/ICommunityLinkConfiguration.h"

namespace rooftop {

class IGameConfigProvider;

class CommunityLinkConfiguration final : public ICommunityLinkConfiguration
{
public:
	explicit CommunityLinkConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	int ActivationLevel() const override { return Config().ActivationLevel; }
	int DailyLoginToShow() const override { return Config().DailyLoginToShow; }
	int ShowLimit() const override { return Config().ShowLimit; }
	// Refers to the config's own record, so callers mustn't keep it longer than that config.
	const ResourceContent& Reward() const override;

private:
	const CommunityLinkConfig& Config() const;

	IGameConfigProvider& _provider;
};

} // namespace rooftop
