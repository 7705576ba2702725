/*
 * Describes the count and total of purchases and the delivered payments.
 */
#include "metagame/state/InAppPurchaseStatsState.h"

namespace rooftop {

DESCRIBE(InAppPurchaseStatsState, Count, TotalUSD, DeliveredPayments)

} // namespace rooftop
