#pragma once

#include "base/ids/OfferId.h"
#include "metagame/core/OfferShowReason.h"

#include <vector>

namespace rooftop {

struct IPromoPremiumVisualInfo;

class IPromoPremiumOfferConfiguration
{
public:
	virtual ~IPromoPremiumOfferConfiguration() = default;

	virtual const IPromoPremiumVisualInfo* FindVisual(OfferId offerId) const = 0;

	// The offers whose first condition for this occasion holds now.
	virtual std::vector<OfferId> FindAvailableOfferIds(OfferShowReason offerShowReason) const = 0;

	virtual std::vector<OfferId> GetAllOfferIds() const = 0;
};

} // namespace rooftop
