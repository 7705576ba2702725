/*
 * Finds in-app purchases by either of two ids, the game's own or that of the product.
 */
#pragma once

#include "base/ids/InAppProductId.h"
#include "base/ids/InAppPurchaseId.h"

namespace rooftop {

struct InAppPurchase;

class IInAppPurchaseConfiguration
{
public:
	virtual ~IInAppPurchaseConfiguration() = default;

	virtual InAppProductId GetProductId(InAppPurchaseId inAppPurchaseId) const = 0;
	// The type of the id chooses the overload, so the two can't be mixed up.
	virtual const InAppPurchase& GetPurchase(InAppPurchaseId inAppPurchaseId) const = 0;
	virtual const InAppPurchase& GetPurchase(InAppProductId inAppProductId) const = 0;
};

} // namespace rooftop
