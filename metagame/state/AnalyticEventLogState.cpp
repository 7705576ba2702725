/*
 * Names the field by which the event log is described.
 */
#include "metagame/state/AnalyticEventLogState.h"

namespace rooftop {

DESCRIBE(AnalyticEventLogState, EventLog)

} // namespace rooftop
