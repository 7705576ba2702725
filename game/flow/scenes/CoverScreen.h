#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

class IUINavigator;

// Ends when the fade hides everything. The next window that is shown takes it away.
Flow<> CoverScreen(IUINavigator& navigator);

} // namespace rooftop
