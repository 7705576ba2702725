#pragma once

#include "engine/flow/Flow.h"
#include "engine/flow/Task.h"

namespace rooftop {

class UniTaskExtensions
{
public:
	// For routines: looks at the task once a frame until it is no longer pending, however it ends.
	static Flow<> WaitForUniTaskComplete(Task<> uniTask);
};

} // namespace rooftop
