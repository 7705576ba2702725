/*
 * Declares the lookup of in-app purchases in the game configuration. It keeps no index or copy, so
 * the purchases returned belong to the configuration.
 */
#pragma once

#include "metagame/config/shop/IInAppPurchaseConfiguration.h"

namespace rooftop {

class IGameConfigProvider;

class InAppPurchaseConfiguration final : public IInAppPurchaseConfiguration
{
public:
	explicit InAppPurchaseConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	InAppProductId GetProductId(InAppPurchaseId inAppPurchaseId) const override;
	const InAppPurchase& GetPurchase(InAppPurchaseId inAppPurchaseId) const override;
	const InAppPurchase& GetPurchase(InAppProductId inAppProductId) const override;

private:
	// Not owned, so it must outlive this object.
	IGameConfigProvider& _provider;
};

} // namespace rooftop
