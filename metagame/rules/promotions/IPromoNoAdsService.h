#pragma once

#include "metagame/core/OfferShowReason.h"

namespace rooftop {

// The offer of a game without ads, after some of them.
class IPromoNoAdsService
{
public:
	virtual ~IPromoNoAdsService() = default;

	virtual bool CanShowOffer(OfferShowReason reason) = 0; // after an ad, true at most once until the next one
	virtual void ShowOffer(OfferShowReason reason) = 0;
};

} // namespace rooftop
