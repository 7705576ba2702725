/*
 * Looks in-app purchases up in the provider's current configuration, by purchase id or by product
 * id. Both searches refuse an empty id first and need a match, since they return a reference.
 */
#include "metagame/config/shop/InAppPurchaseConfiguration.h"

#include "base/AssertUtils.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/resources/InAppPurchase.h"

namespace rooftop {

InAppProductId InAppPurchaseConfiguration::GetProductId(InAppPurchaseId inAppPurchaseId) const
{
	return GetPurchase(inAppPurchaseId).ProductId;
}

const InAppPurchase& InAppPurchaseConfiguration::GetPurchase(InAppPurchaseId inAppPurchaseId) const
{
	// Without this an empty id would be searched for like any other.
	AssertUtils::NotEmpty(inAppPurchaseId, "inAppPurchaseId");
	return Found(FindFirst(_provider.Get().InAppPurchaseSet, &InAppPurchase::Id, inAppPurchaseId),
		"Can't find {0} with in-app purchase id {1}", "InAppPurchase", inAppPurchaseId);
}

const InAppPurchase& InAppPurchaseConfiguration::GetPurchase(InAppProductId inAppProductId) const
{
	AssertUtils::NotEmpty(inAppProductId, "inAppProductId");
	// If several purchases share a product id, the first in the set is returned.
	return Found(FindFirst(_provider.Get().InAppPurchaseSet, &InAppPurchase::ProductId, inAppProductId),
		"Can't find {0} with in-app product id {1}", "InAppPurchase", inAppProductId);
}

} // namespace rooftop
