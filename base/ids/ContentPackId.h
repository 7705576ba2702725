#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A configured table of reward drops.
struct ContentPackId : Id<ContentPackId>
{
	using Id::Id;
};

} // namespace rooftop
