#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The countdown to the next level of the arena.
struct NextArenaLevelPopupViewModel : PopupViewModelBase
{
};

} // namespace rooftop
