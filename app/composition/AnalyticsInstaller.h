#pragma once

namespace rooftop {

class Container;

// Binds what tells the studio how its game is played.
void BindAnalytics(Container& container);

} // namespace rooftop
