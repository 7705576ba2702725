/*
 * Relates campaign levels to character offers in both directions: from a level to its offer and
 * hero, and from an offer back to its level.
 */
#pragma once

#include "base/ids/CharacterId.h"
#include "base/ids/OfferId.h"

namespace rooftop {

class IPromoCharactersConfiguration
{
public:
	virtual ~IPromoCharactersConfiguration() = default;

	virtual bool HasOffer(int campaignLevel) const = 0;
	virtual CharacterId GetOfferCharacterId(int campaignLevel) const = 0;
	virtual OfferId GetOfferId(int campaignLevel) const = 0;
	virtual int GetCampaignLevel(OfferId offerId) const = 0;
};

} // namespace rooftop
