#pragma once

#include "base/records/Describe.h"
#include "base/time/DateTime.h"

namespace rooftop {

struct ForceUpdateState
{
	DateTime ForceUpdateAvailableTime; // universal; a request to update that can be skipped waits until then

	DESCRIBED(ForceUpdateState)
};

} // namespace rooftop
