#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// A named number of a unit or a level.
struct Stat
{
	std::string Name;
	float Value = 0;

	DESCRIBED(Stat)
};

} // namespace rooftop
