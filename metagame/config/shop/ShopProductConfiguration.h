/*
 * Declares the lookup of shop cards by the offer on them. It keeps the provider, not the config,
 * so each call works on what the provider returns at that time.
 */
#pragma once

#include "metagame/config/shop/IShopProductConfiguration.h"

namespace rooftop {

class IGameConfigProvider;
struct ShopConfig;
struct ShopProductConfig;

class ShopProductConfiguration final : public IShopProductConfiguration
{
public:
	explicit ShopProductConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	// The list is built for each call, while the other two return references.
	std::vector<OfferId> GetAllProducts() const override;
	const IShopCategoryInfo& GetCategoryInfo(OfferId offerId) const override;
	const IShopProductVisualInfo& GetVisualInfo(OfferId offerId) const override;

private:
	const ShopConfig& Config() const;
	const ShopProductConfig& GetShopProductConfig(OfferId offerId) const;

	// Not owned, so it must outlive this object.
	IGameConfigProvider& _provider;
};

} // namespace rooftop
