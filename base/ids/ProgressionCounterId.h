#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A counter of the battle pass or of a district's progression.
struct ProgressionCounterId : Id<ProgressionCounterId>
{
	using Id::Id;
};

} // namespace rooftop
