/*
 * Leads from the reason for showing to an offer id, and from that id to its visuals; either step
 * can come back empty.
 */
#pragma once

#include "base/ids/OfferId.h"
#include "metagame/core/OfferShowReason.h"

#include <optional>

namespace rooftop {

struct IPromoPremiumVisualInfo;

class IPromoPremiumOfferService
{
public:
	virtual ~IPromoPremiumOfferService() = default;

	virtual std::optional<OfferId> FindOfferId(OfferShowReason reason) const = 0;
	virtual const IPromoPremiumVisualInfo* FindVisualConfig(OfferId offerId) const = 0; // null if there is none
};

} // namespace rooftop
