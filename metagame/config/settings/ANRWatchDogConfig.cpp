/*
 * Lists the fields of ANRWatchDogConfig for its record description.
 */
#include "metagame/config/settings/ANRWatchDogConfig.h"

namespace rooftop {

DESCRIBE(ANRWatchDogConfig, IsEnabled, DisableForDeviceRAMInMb, ANRTimeoutMs, KillAppOnTrigger,
	DisableKillAppForDeviceRAMInMb)

} // namespace rooftop
