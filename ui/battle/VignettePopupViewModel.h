#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// A blink of colour over the whole screen.
struct VignettePopupViewModel : PopupViewModelBase
{
};

} // namespace rooftop
