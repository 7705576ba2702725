#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// Covers the screen from the start until the first mission.
struct LoadingPopupViewModel : PopupViewModelBase
{
};

} // namespace rooftop
