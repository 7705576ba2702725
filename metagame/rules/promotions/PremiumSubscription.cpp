#include "metagame/rules/promotions/PremiumSubscription.h"

#include "base/Errors.h"
#include "metagame/config/promotions/IPremiumSubscriptionConfiguration.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/state/PremiumSubscriptionState.h"

namespace rooftop {

PremiumSubscription::PremiumSubscription(const PremiumSubscriptionState& state,
	const IPremiumSubscriptionConfiguration& configuration, const IDateTimeProvider& clock)
	: _configuration(configuration), _timer(state.Timer.Share(), clock) {}

ContentItem PremiumSubscription::DailyReward() const { return _configuration.DailyReward(); }

void PremiumSubscription::ClaimDailyReward()
{
	if (!CanClaimDailyReward())
		throw InvalidOperationException("Can't claim daily reward now");
	RefreshDailyRewardTimer();
}

void PremiumSubscription::RefreshDailyRewardTimer()
{
	_timer.Restart(Duration::FromMinutes(_configuration.DailyRewardTimerMinutes()));
}

} // namespace rooftop
