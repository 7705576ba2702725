#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Where an element of a dataset takes part that is passed once and then repeated.
enum class LoopType
{
	FirstPassOnly = 0,
	RepeatOnly = 1,
	Any = 2,
};
ENUM(LoopType, FirstPassOnly, RepeatOnly, Any)

} // namespace rooftop
