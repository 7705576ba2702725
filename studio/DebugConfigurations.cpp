/*
 * Describes the log settings, which consist of one type.
 */
#include "studio/DebugConfigurations.h"

namespace rooftop {

DESCRIBE(DebugConfigurations, AllowedLogType)

} // namespace rooftop
