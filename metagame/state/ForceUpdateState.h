#pragma once

#include "base/DateTime.h"
#include "base/Describe.h"

namespace rooftop {

struct ForceUpdateState
{
	DateTime ForceUpdateAvailableTime; // universal; a request to update that can be skipped waits until then

	DESCRIBED(ForceUpdateState)
};

} // namespace rooftop
