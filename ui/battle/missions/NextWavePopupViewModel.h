#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// A popup for announcements between two waves of a mission.
struct NextWavePopupViewModel : PopupViewModelBase
{
};

} // namespace rooftop
