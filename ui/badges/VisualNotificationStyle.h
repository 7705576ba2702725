#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// How a badge shows its sum.
enum class VisualNotificationStyle
{
	Count = 0, // the number
	Info = 1,  // a mark
};
ENUM(VisualNotificationStyle, Count, Info)

} // namespace rooftop
