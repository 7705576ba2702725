#pragma once

#include "ui/core/ScreenViewModelBase.h"

namespace rooftop {

// A feature that was unlocked.
struct UnlockFeatureScreenViewModel : ScreenViewModelBase
{
};

} // namespace rooftop
