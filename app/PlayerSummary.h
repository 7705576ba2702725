#pragma once

#include <string>

namespace rooftop {

class Container;

// A few lines on how far the player is and what comes next.
std::string PlayerSummary(Container& services);

} // namespace rooftop
