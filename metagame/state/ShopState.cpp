/*
 * Describes when the shop's product for an ad returns.
 */
#include "metagame/state/ShopState.h"

namespace rooftop {

DESCRIBE(ShopState, AdRefreshTime)

} // namespace rooftop
