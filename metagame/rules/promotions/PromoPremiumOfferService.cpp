/*
 * Picks the offer to promote for a given reason: the first one, in the order of the configuration,
 * that the shop doesn't want hidden. How that offer looks is a separate lookup by its id.
 */
#include "metagame/rules/promotions/PromoPremiumOfferService.h"

#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/config/promotions/IPromoPremiumOfferConfiguration.h"
#include "metagame/rules/shop/IOfferService.h"

namespace rooftop {

std::optional<OfferId> PromoPremiumOfferService::FindOfferId(OfferShowReason reason) const
{
	// With in-app purchases off the configuration isn't asked at all, and the answer is empty.
	if (_features.Get().IsInAppPurchaseEnabled)
		for (OfferId offerId : _configuration.FindAvailableOfferIds(reason))
			if (!_offers.NeedToHide(offerId))
				return offerId;
	return std::nullopt;
}

const IPromoPremiumVisualInfo* PromoPremiumOfferService::FindVisualConfig(OfferId offerId) const
{
	return _configuration.FindVisual(offerId);
}

} // namespace rooftop
