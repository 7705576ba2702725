/*
 * Describes the offer record and tells from its price whether it is paid by an ad.
 */
#include "metagame/config/shop/OfferConfig.h"

#include "metagame/config/conditions/IConditionConfig.h"
#include "metagame/resources/AdToken.h"
#include "metagame/resources/ResourcePrice.h"

namespace rooftop {

DESCRIBE(OfferConfig, Id, IsConstant, ContentPackId, Price, HideCondition)

bool OfferConfig::IsForAd() const
{
	// A missing price or one of another kind gives null, and so no ad.
	const auto* resources = dynamic_cast<const ResourcePrice*>(Price.Get());
	return resources && resources->HasResource<AdToken>();
}

} // namespace rooftop
