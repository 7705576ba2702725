#pragma once

#include "base/records/Describe.h"

namespace rooftop {

struct ArenaConfig;
struct ResourceViewConfig;

struct ArenaSetConfig
{
	List<Owned<ArenaConfig>> Items = Empty; // the first that wants to be loaded is
	List<Owned<ResourceViewConfig>> ResourceViews = Empty;

	DESCRIBED(ArenaSetConfig)
};

} // namespace rooftop
