#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// What a finished mission of the arena brought.
struct ArenaMissionCompleteProgressPopupViewModel : PopupViewModelBase
{
};

} // namespace rooftop
