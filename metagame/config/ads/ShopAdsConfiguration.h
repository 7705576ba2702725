/*
 * Answers for the shop's chest straight from the game config, with both getters going through
 * Config() and nothing cached.
 */
#pragma once

#include "metagame/config/ads/IShopAdsConfiguration.h"
#include "metagame/config/ads/ShopAdsConfig.h"

namespace rooftop {

class IGameConfigProvider;

class ShopAdsConfiguration final : public IShopAdsConfiguration
{
public:
	explicit ShopAdsConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	rooftop::OfferId OfferId() const override { return Config().Offer; }
	int CooldownMinutes() const override { return Config().CooldownMinutes; }

private:
	const ShopAdsConfig& Config() const;

	// Not owned: the provider must outlive this object.
	IGameConfigProvider& _provider;
};

} // namespace rooftop
