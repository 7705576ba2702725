#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// The time of day in the world.
enum class TimeMode
{
	Day = 0,
	Night = 1,
};
ENUM(TimeMode, Day, Night)

} // namespace rooftop
