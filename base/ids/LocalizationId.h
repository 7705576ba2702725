#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A key of a localized text.
struct LocalizationId : Id<LocalizationId>
{
	using Id::Id;
};

} // namespace rooftop
