/*
 * Declares the service that finds a premium offer to promote and the visuals that go with it. It
 * keeps no state of its own, just references that must outlive it, so its answers follow the
 * features, the configuration and the offers as they are at each call.
 */
#pragma once

#include "metagame/rules/promotions/IPromoPremiumOfferService.h"

namespace rooftop {

class IGameFeaturesConfiguration;
class IOfferService;
class IPromoPremiumOfferConfiguration;

class PromoPremiumOfferService final : public IPromoPremiumOfferService
{
public:
	PromoPremiumOfferService(const IGameFeaturesConfiguration& features,
		const IPromoPremiumOfferConfiguration& configuration, const IOfferService& offers)
		: _features(features), _configuration(configuration), _offers(offers) {}

	std::optional<OfferId> FindOfferId(OfferShowReason reason) const override;
	const IPromoPremiumVisualInfo* FindVisualConfig(OfferId offerId) const override;

private:
	const IGameFeaturesConfiguration& _features;
	const IPromoPremiumOfferConfiguration& _configuration;
	const IOfferService& _offers;
};

} // namespace rooftop
