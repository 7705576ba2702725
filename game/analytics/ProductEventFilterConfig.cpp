/*
 * Lists the fields of both tiers and of the filter that holds them for the record descriptions.
 */
#include "game/analytics/ProductEventFilterConfig.h"

namespace rooftop {

DESCRIBE(Tier2EventFilterSettings, ExcludeCountries, ExcludeEvents)
DESCRIBE(Tier3EventFilterSettings, ExcludeCountries, ExcludeUserSamples, ExcludeEvents)
DESCRIBE(ProductEventFilterConfig, Tier2, Tier3)

} // namespace rooftop
