#pragma once

namespace rooftop {

class Timer;
struct ContentItem;

// What premium players are given again and again.
class IPremiumSubscription
{
public:
	virtual ~IPremiumSubscription() = default;

	virtual bool IsActive() const = 0; // nothing can be claimed while it isn't
	virtual ContentItem DailyReward() const = 0;
	virtual const Timer& DailyRewardTimer() const = 0;
	virtual bool CanClaimDailyReward() const = 0;
	virtual void ClaimDailyReward() = 0;
	virtual void RefreshDailyRewardTimer() = 0;
};

} // namespace rooftop
