#pragma once

namespace rooftop {

class Container;

// Tells the studio which levels players reach and what they collect there, and that a day's reward waits for them.
void BindProgressAnalyticsHandlers(Container& container);

} // namespace rooftop
