/*
 * Describes the subscription's reward timer and the log of its offer.
 */
#include "metagame/state/PremiumSubscriptionState.h"

namespace rooftop {

DESCRIBE(PremiumSubscriptionState, Timer, ShowLog)

} // namespace rooftop
