/*
 * Describes the float and string forms of `PlatformType`, one field for each platform.
 */
#include "studio/preferences/PlatformType.h"

namespace rooftop {

DESCRIBE(PlatformFloat, Android, Ios, Desktop)
DESCRIBE(PlatformString, Android, Ios, Desktop)

} // namespace rooftop
