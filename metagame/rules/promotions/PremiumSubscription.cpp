/*
 * Runs the daily reward of a subscriber on a timer that lives in the saved state. Claiming checks
 * the subscription and the timer, then restarts the timer. Handing out the reward is left to the
 * caller, who reads it from DailyReward.
 */
#include "metagame/rules/promotions/PremiumSubscription.h"

#include "base/Errors.h"
#include "metagame/config/promotions/IPremiumSubscriptionConfiguration.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/rules/game/IDateTimeProvider.h"
#include "metagame/rules/promotions/ISubscriberStatus.h"
#include "metagame/state/PremiumSubscriptionState.h"
#include "metagame/state/TimerState.h"

namespace rooftop {

PremiumSubscription::PremiumSubscription(const PremiumSubscriptionState& state,
	const IPremiumSubscriptionConfiguration& configuration, const ISubscriberStatus& player, const IDateTimeProvider& clock)
	: _configuration(configuration), _player(player),
	  _period(Duration::FromMinutes(configuration.DailyRewardTimerMinutes())), _timer(state.Timer.Share(), clock)
{
	// One that begins later than now was started while the phone's clock was ahead. He has paid for the gift, and would wait for days.
	DateTime& start = state.Timer.Share()->StartTime;
	// This changes the saved start time itself, although the state comes in as const. A start of
	// tomorrow noon, read today at ten, becomes today at ten; one in the past stays.
	start = std::min(start, clock.UtcNow());
}

bool PremiumSubscription::IsActive() const { return _player.IsSubscribed(); }

ContentItem PremiumSubscription::DailyReward() const { return _configuration.DailyReward(); }

void PremiumSubscription::ClaimDailyReward()
{
	if (!CanClaimDailyReward())
		throw InvalidOperationException("Can't claim daily reward now");
	RefreshDailyRewardTimer();
}

// It doesn't ask whether the subscription is active, so a purchase can start the timer whatever
// the subscriber status says at that moment. With a period of zero or less it throws before the
// timer is touched.
void PremiumSubscription::RefreshDailyRewardTimer()
{
	if (_period <= Duration())
		throw ConfigurationException("The time between two premium rewards must be longer than none");
	_timer.Restart(_period);
}

} // namespace rooftop
