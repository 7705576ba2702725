#pragma once

#include "base/records/Describe.h"

#include <string>

namespace rooftop {

// An authored effect that the phone plays by its name.
struct HapticClip
{
	std::string Name;
	DESCRIBED(HapticClip)
};

} // namespace rooftop
