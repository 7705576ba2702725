#pragma once

#include "ui/core/ScreenViewModelBase.h"

namespace rooftop {

// Cash that was claimed.
struct ClaimCashScreenViewModel : ScreenViewModelBase
{
};

} // namespace rooftop
