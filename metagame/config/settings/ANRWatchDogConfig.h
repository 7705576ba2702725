#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Notices when the game stands still. Devices with at least so much memory are spared.
struct ANRWatchDogConfig
{
	bool IsEnabled = false;
	int DisableForDeviceRAMInMb = 3072;
	int ANRTimeoutMs = 3000;
	bool KillAppOnTrigger = false;
	int DisableKillAppForDeviceRAMInMb = 3072;

	DESCRIBED(ANRWatchDogConfig)
};

} // namespace rooftop
