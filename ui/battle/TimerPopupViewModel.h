#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The countdown of a mission.
struct TimerPopupViewModel : PopupViewModelBase
{
};

} // namespace rooftop
