#pragma once

namespace rooftop {

struct ContentItem;

class IPremiumSubscriptionService
{
public:
	virtual ~IPremiumSubscriptionService() = default;

	virtual bool CanClaimDailyReward() const = 0;
	virtual ContentItem ClaimDailyReward() = 0; // answers what was given
	virtual void RefreshDailyRewardTimer() = 0;
};

} // namespace rooftop
