#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Frames per second.
enum class Framerate
{
	Low = 30,
	Medium = 45,
	High = 60,
	Ultra = 120,
};
ENUM(Framerate, Low, Medium, High, Ultra)

} // namespace rooftop
