/*
 * Answers questions about a single offer by its id, and finds the offer that belongs to an in-app
 * product.
 */
#pragma once

#include "base/ids/ContentPackId.h"
#include "base/ids/InAppProductId.h"
#include "base/ids/OfferId.h"

#include <optional>

namespace rooftop {

struct IConditionConfig;
struct IPrice;

class IOfferConfiguration
{
public:
	virtual ~IOfferConfiguration() = default;

	virtual bool IsConstant(OfferId offerId) const = 0;
	virtual const IPrice& GetPrice(OfferId offerId) const = 0;
	virtual ContentPackId GetContentPack(OfferId offerId) const = 0;
	// Empty if no offer belongs to the product, which callers must expect.
	virtual std::optional<OfferId> FindByInAppProductId(InAppProductId inAppProductId) const = 0;
	virtual const IConditionConfig* GetHideCondition(OfferId offerId) const = 0; // may be null
};

} // namespace rooftop
