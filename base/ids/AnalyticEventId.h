#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// The name of an analytics event, as the filters of excluded events list it.
struct AnalyticEventId : Id<AnalyticEventId>
{
	using Id::Id;
};

} // namespace rooftop
