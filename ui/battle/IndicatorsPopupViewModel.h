#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The markers of targets, on and off the screen.
struct IndicatorsPopupViewModel : PopupViewModelBase
{
};

} // namespace rooftop
