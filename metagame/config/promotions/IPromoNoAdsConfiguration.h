/*
 * Offers the settings for promoting a game without ads: the level condition, the offer itself and
 * the limits on showing it.
 */
#pragma once

#include "base/ids/OfferId.h"

namespace rooftop {

class IPromoNoAdsConfiguration
{
public:
	virtual ~IPromoNoAdsConfiguration() = default;

	virtual bool IsCampaignPlusSideLevelSatisfy(int campaignPlusSideLevel) const = 0;
	virtual rooftop::OfferId OfferId() const = 0;
	virtual int InterstitialStep() const = 0;
	virtual int DailyShowCount() const = 0;
};

} // namespace rooftop
