#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// How the quality level is chosen: from a performance score, from the device's memory, or while playing.
enum class QualityDetectionType
{
	PerformanceScore = 0,
	RAM = 1,
	Dynamic = 2,
};
ENUM(QualityDetectionType, PerformanceScore, RAM, Dynamic)

} // namespace rooftop
