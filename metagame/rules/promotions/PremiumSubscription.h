/*
 * Lets a reward be claimed only while the player is subscribed and the timer has run out.
 */
#pragma once

#include "metagame/rules/game/Timer.h"
#include "metagame/rules/promotions/IPremiumSubscription.h"

namespace rooftop {

class IPremiumSubscriptionConfiguration;
class ISubscriberStatus;
struct PremiumSubscriptionState;

class PremiumSubscription final : public IPremiumSubscription
{
public:
	PremiumSubscription(const PremiumSubscriptionState& state,
		const IPremiumSubscriptionConfiguration& configuration, const ISubscriberStatus& player,
		const IDateTimeProvider& clock);

	bool IsActive() const override;
	ContentItem DailyReward() const override;
	const Timer& DailyRewardTimer() const override { return _timer; }
	bool CanClaimDailyReward() const override { return IsActive() && _timer.IsExpired(); }
	void ClaimDailyReward() override;
	void RefreshDailyRewardTimer() override;

private:
	const IPremiumSubscriptionConfiguration& _configuration;
	const ISubscriberStatus& _player;
	// Read from the configuration once, on construction; a later change reaches only subscriptions
	// made after it.
	Duration _period; // from one reward to the next
	// Works on the TimerState of the saved state, which it shares, so the state must have one when
	// the subscription is made.
	Timer _timer;
};

} // namespace rooftop
