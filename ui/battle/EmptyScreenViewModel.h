#pragma once

#include "ui/core/ScreenViewModelBase.h"

namespace rooftop {

// Stands for a screen while a cutscene plays.
struct EmptyScreenViewModel : ScreenViewModelBase
{
};

} // namespace rooftop
