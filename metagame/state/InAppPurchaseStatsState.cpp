#include "metagame/state/InAppPurchaseStatsState.h"

namespace rooftop {

DESCRIBE(InAppPurchaseStatsState, Count, TotalUSD)

} // namespace rooftop
