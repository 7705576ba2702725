#pragma once

#include "base/ids/ContentPackId.h"
#include "base/ids/OfferId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct IConditionConfig;
struct IPrice;

// A content pack for a price.
struct OfferConfig
{
	OfferId Id;
	bool IsConstant = false; // every player always has it, and nothing is saved about that
	rooftop::ContentPackId ContentPackId;
	Owned<IPrice> Price;
	Owned<IConditionConfig> HideCondition; // while it holds, the player doesn't see the offer

	bool IsForAd() const; // the price is to watch an ad

	DESCRIBED(OfferConfig)
};

} // namespace rooftop
