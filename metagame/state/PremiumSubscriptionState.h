#pragma once

#include "base/records/Describe.h"
#include "metagame/state/LogEntry.h"
#include "metagame/state/TimerState.h"

namespace rooftop {

// The offer of the subscription, and what it gives to those who have it.
struct PremiumSubscriptionState
{
	Owned<TimerState> Timer = New; // until the next daily reward
	Owned<LogEntry> ShowLog;       // none before the offer was shown

	DESCRIBED(PremiumSubscriptionState)
};

} // namespace rooftop
