/*
 * Lists the fields of both analytics records, spelled as in their structs.
 */
#include "metagame/config/settings/AnalyticsConfig.h"

namespace rooftop {

DESCRIBE(GoodPerformanceDetectedEventConfig, CampignLevel, SlowFramRatioMax)
DESCRIBE(AnalyticsConfig, GoodPerformanceDetectedEvent, DesiredFirstSessionPlayTimeInSeconds)

} // namespace rooftop
