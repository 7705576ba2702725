/*
 * Describes how often each offer against ads was shown.
 */
#include "metagame/state/PromoNoAdsState.h"

namespace rooftop {

DESCRIBE(PromoNoAdsState, ShowLog)

} // namespace rooftop
