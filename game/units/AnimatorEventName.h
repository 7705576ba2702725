#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// The name of an event that an animation tells. If content waits for an event that no animation tells, loading reports it.
struct AnimatorEventName : Id<AnimatorEventName>
{
	using Id::Id;

	friend bool operator==(const AnimatorEventName& name, std::string_view told) { return name.View() == told; }
};

} // namespace rooftop
