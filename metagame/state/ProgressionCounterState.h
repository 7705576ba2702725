/*
 * Saves how far a single progression counter has come, starting from 0.
 */
#pragma once

#include "base/ids/ProgressionCounterId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct ProgressionCounterState
{
	ProgressionCounterId Id;
	int Current = 0;

	DESCRIBED(ProgressionCounterState)
};

} // namespace rooftop
