#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// What clips tell at a moment, as content that waits for it names it. Names that nobody tells are found when it is loaded.
struct AnimatorEventName : Id<AnimatorEventName>
{
	using Id::Id;

	friend bool operator==(const AnimatorEventName& name, std::string_view told) { return name.View() == told; }
};

} // namespace rooftop
