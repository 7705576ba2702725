/*
 * Declares the search for premium offers by id or by occasion. It keeps no results, so conditions
 * are checked again at each call of FindAvailableOfferIds. The provider and the condition service
 * must both outlive the object.
 */
#pragma once

#include "metagame/config/promotions/IPromoPremiumOfferConfiguration.h"

namespace rooftop {

class IConditionService;
class IGameConfigProvider;

class PromoPremiumOfferConfiguration final : public IPromoPremiumOfferConfiguration
{
public:
	PromoPremiumOfferConfiguration(IGameConfigProvider& provider, IConditionService& conditionService)
		: _provider(provider), _conditionService(conditionService) {}

	const IPromoPremiumVisualInfo* FindVisual(OfferId offerId) const override;
	std::vector<OfferId> FindAvailableOfferIds(OfferShowReason offerShowReason) const override;
	std::vector<OfferId> GetAllOfferIds() const override;

private:
	IGameConfigProvider& _provider;
	IConditionService& _conditionService;
};

} // namespace rooftop
