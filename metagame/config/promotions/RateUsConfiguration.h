/*
 * Gives access to the settings for asking players to rate the game. The answers come from Config()
 * at each call, and the object keeps nothing but the provider, which must outlive it.
 */
#pragma once

#include "metagame/config/promotions/IRateUsConfiguration.h"
#include "metagame/config/promotions/RateUsConfig.h"

namespace rooftop {

class IGameConfigProvider;

class RateUsConfiguration final : public IRateUsConfiguration
{
public:
	explicit RateUsConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	bool ShowOncePerSession() const override { return Config().ShowOncePerSession; }
	bool DoNotBlockAds() const override { return Config().DoNotBlockAds; }
	bool ShouldShowAfterLevel(int level) const override;

private:
	const RateUsConfig& Config() const;

	IGameConfigProvider& _provider;
};

} // namespace rooftop
