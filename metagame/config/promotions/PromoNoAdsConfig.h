#pragma once

#include "base/ids/OfferId.h"
#include "base/records/Describe.h"

namespace rooftop {

// The offer of a game without ads, which follows ads.
struct PromoNoAdsConfig
{
	rooftop::OfferId OfferId;
	int CampaignPlusSideLevelRequired = 0;
	int InterstitialStep = 0; // after every so many interstitials; 0 is never
	int DailyShowCount = 0;   // no more than this

	DESCRIBED(PromoNoAdsConfig)
};

} // namespace rooftop
