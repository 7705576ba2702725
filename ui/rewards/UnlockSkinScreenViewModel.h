#pragma once

#include "ui/core/ScreenViewModelBase.h"

namespace rooftop {

// A skin that was unlocked.
struct UnlockSkinScreenViewModel : ScreenViewModelBase
{
};

} // namespace rooftop
