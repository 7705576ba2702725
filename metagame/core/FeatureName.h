#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// A feature whose unlocking is announced on a screen of its own.
enum class FeatureName
{
	Heroes = 0,
	Progression = 1,
};
ENUM(FeatureName, Heroes, Progression)

} // namespace rooftop
