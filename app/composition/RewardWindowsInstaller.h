#pragma once

namespace rooftop {

class Container;

// Binds the windows that show the player what he has got, and what they share.
void BindRewardWindows(Container& container);

} // namespace rooftop
