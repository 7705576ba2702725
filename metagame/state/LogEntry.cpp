/*
 * Describes a counter that also remembers its last time.
 */
#include "metagame/state/LogEntry.h"

namespace rooftop {

DESCRIBE(LogEntry, Count, LastTimestamp)

} // namespace rooftop
