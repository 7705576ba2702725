#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// How much rendering and world density the device can bear.
enum class QualityLevel
{
	ExtraLow = -1,
	Low = 0,
	Medium = 1,
	High = 2,
};
ENUM(QualityLevel, ExtraLow, Low, Medium, High)

} // namespace rooftop
