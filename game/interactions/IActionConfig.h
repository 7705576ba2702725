#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Something that content wants done now; `IActionService` does it.
struct IActionConfig : Polymorphic
{
	DESCRIBED(IActionConfig)
};

} // namespace rooftop
