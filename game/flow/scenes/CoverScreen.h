#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

class IUINavigator;

// Covers the screen, and ends when nothing is seen any more. The next window that is shown takes the cover away.
Flow<> CoverScreen(IUINavigator& navigator);

} // namespace rooftop
