#pragma once

#include "base/ids/OfferId.h"
#include "metagame/core/OfferShowReason.h"
#include "metagame/info/IPromoPremiumVisualInfo.h"

namespace rooftop {

struct IConditionConfig;

struct PromoPremiumOfferShowConditionConfig
{
	OfferShowReason ShowReason = OfferShowReason::Startup;
	List<Owned<IConditionConfig>> ConditionConfigs; // all must hold

	DESCRIBED(PromoPremiumOfferShowConditionConfig)
};

struct PromoPremiumOfferVisualConfig : IPromoPremiumVisualInfo
{
	DESCRIBED(PromoPremiumOfferVisualConfig)
};

struct PromoPremiumDescriptionItem final : IDescriptionItem
{
	DESCRIBED(PromoPremiumDescriptionItem)
};

// An offer with a popup of its own.
struct PromoPremiumOfferConfig
{
	List<Owned<PromoPremiumOfferShowConditionConfig>> ShowConditions; // the first one for an occasion counts
	Owned<PromoPremiumOfferVisualConfig> Visual;
	rooftop::OfferId OfferId;

	DESCRIBED(PromoPremiumOfferConfig)
};

} // namespace rooftop
