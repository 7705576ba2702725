#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The joystick and the buttons of actions.
struct InputPopupViewModel : PopupViewModelBase
{
};

} // namespace rooftop
