/*
 * Names the fields that make up the description of RateUsConfig.
 */
#include "metagame/config/promotions/RateUsConfig.h"

namespace rooftop {

DESCRIBE(RateUsConfig, ShowOncePerSession, DoNotBlockAds, Levels)

} // namespace rooftop
