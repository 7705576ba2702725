/*
 * Describes the login log, a single LogEntry for the day.
 */
#include "metagame/state/LoginLogState.h"

namespace rooftop {

DESCRIBE(LoginLogState, DailyLog)

} // namespace rooftop
