/*
 * Declares the config-backed answers about offers. The object keeps only a reference to the
 * provider and asks it for the config on each call, so the provider must outlive it.
 */
#pragma once

#include "metagame/config/shop/IOfferConfiguration.h"

namespace rooftop {

class IGameConfigProvider;
struct OfferConfig;

class OfferConfiguration final : public IOfferConfiguration
{
public:
	explicit OfferConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	bool IsConstant(OfferId offerId) const override;
	const IPrice& GetPrice(OfferId offerId) const override;
	ContentPackId GetContentPack(OfferId offerId) const override;
	// Empty if no purchase has this product id or no offer is priced with that purchase.
	std::optional<OfferId> FindByInAppProductId(InAppProductId inAppProductId) const override;
	const IConditionConfig* GetHideCondition(OfferId offerId) const override;

private:
	const OfferConfig& GetOfferConfig(OfferId offerId) const;

	IGameConfigProvider& _provider;
};

} // namespace rooftop
