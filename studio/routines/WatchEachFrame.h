#pragma once

#include "base/events/Event.h"

namespace rooftop {

// Raised once a frame, when the routines have run. A listener's error is logged, and the others go on.
const Event<>& EachFrame();

// Follows a value that doesn't tell of its changes. `look` reads it once a frame; `tell` gets the first value at once, and
// then every new one.
//
//     _swipe = WatchEachFrame([this] { return _input.Swipe(); }, [this](Vector2 swipe) { Turn(swipe); });
//
// If `look` fails, it isn't called again.
template<class Look, class Tell>
[[nodiscard]] Subscription WatchEachFrame(Look look, Tell tell)
{
	auto value = look();
	tell(value);
	return EachFrame().Subscribe([look, tell, value, hasFailed = false]() mutable {
		if (hasFailed)
			return;
		hasFailed = true;
		auto seen = look();
		hasFailed = false;
		if (seen == value)
			return;
		value = seen;
		tell(seen);
	});
}

} // namespace rooftop
