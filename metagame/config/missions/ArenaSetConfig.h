#pragma once

#include "base/records/Describe.h"

namespace rooftop {

struct ArenaConfig;
struct ResourceViewConfig;

struct ArenaSetConfig
{
	List<Owned<ArenaConfig>> Items = Empty; // if several want to be loaded, the first one is
	List<Owned<ResourceViewConfig>> ResourceViews = Empty;

	DESCRIBED(ArenaSetConfig)
};

} // namespace rooftop
