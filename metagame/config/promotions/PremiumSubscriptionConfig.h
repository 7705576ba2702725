#pragma once

#include "base/ids/InAppPurchaseId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct ContentItem;

// A subscription with a reward every day. It is offered after ads, like a game without them.
struct PremiumSubscriptionConfig
{
	InAppPurchaseId PurchaseId;
	float DailyRewardTimerMinutes = 0;
	Owned<ContentItem> DailyReward;
	int CampaignPlusSideLevelRequired = 0;
	int InterstitialStep = 0; // after every so many interstitials; 0 is never
	int DailyShowCount = 0;   // no more than this

	DESCRIBED(PremiumSubscriptionConfig)
};

} // namespace rooftop
