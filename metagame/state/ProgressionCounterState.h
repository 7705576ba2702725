#pragma once

#include "base/Describe.h"
#include "base/ids/ProgressionCounterId.h"

namespace rooftop {

struct ProgressionCounterState
{
	ProgressionCounterId Id;
	int Current = 0;

	DESCRIBED(ProgressionCounterState)
};

} // namespace rooftop
