#pragma once

#include "metagame/rules/game/Timer.h"
#include "metagame/rules/promotions/IPremiumSubscription.h"

namespace rooftop {

// Stands in place of the subscription while that is switched off.
class NonePremiumSubscription final : public IPremiumSubscription
{
public:
	explicit NonePremiumSubscription(const IDateTimeProvider& clock);

	bool IsActive() const override { return false; }
	ContentItem DailyReward() const override; // no cash
	const Timer& DailyRewardTimer() const override { return _timer; }
	bool CanClaimDailyReward() const override { return false; }
	void ClaimDailyReward() override {}
	void RefreshDailyRewardTimer() override {}

private:
	Timer _timer;
};

} // namespace rooftop
