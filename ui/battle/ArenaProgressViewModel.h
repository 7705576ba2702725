#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// How far a wave of the arena has come.
struct ArenaProgressViewModel : PopupViewModelBase
{
};

} // namespace rooftop
