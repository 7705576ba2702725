#pragma once

#include "base/ids/InAppProductId.h"
#include "base/ids/InAppPurchaseId.h"

namespace rooftop {

struct ContentItem;

class IPremiumSubscriptionConfiguration
{
public:
	virtual ~IPremiumSubscriptionConfiguration() = default;

	virtual InAppPurchaseId PurchaseId() const = 0;
	virtual InAppProductId ProductId() const = 0;
	virtual ContentItem DailyReward() const = 0; // a copy that belongs to the caller
	virtual float DailyRewardTimerMinutes() const = 0;
	virtual void SetDailyRewardTimerMinutes(float minutes) = 0; // for the rest of the run
	virtual int InterstitialStep() const = 0;
	virtual int DailyShowCount() const = 0;
	virtual bool IsCampaignPlusSideLevelSatisfy(int campaignPlusSideLevel) const = 0;
};

} // namespace rooftop
