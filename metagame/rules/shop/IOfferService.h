#pragma once

#include "base/ids/OfferId.h"
#include "metagame/contents/Contents.h"
#include "metagame/core/OfferShowReason.h"

namespace rooftop {

class Offer;

// Bundles that the player can take for a price.
class IOfferService
{
public:
	virtual ~IOfferService() = default;

	virtual Offer Get(OfferId offerId) const = 0;
	virtual bool NeedToHide(OfferId offerId) const = 0;
	virtual Contents Buy(OfferId offerId) = 0;                           // answers what was given
	virtual std::vector<ContentItem> GetContent(OfferId offerId) const = 0; // an example of what it may give
	virtual void LogShow(OfferId offerId, OfferShowReason reason) = 0;
	virtual bool WasShown(OfferId offerId, OfferShowReason reason) const = 0;
};

} // namespace rooftop
