#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// What the player is told about a mission. There is one class for each way of telling it.
struct IMissionNarrativeConfig : Polymorphic
{
	DESCRIBED(IMissionNarrativeConfig)
};

} // namespace rooftop
