#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The cash that just came in, over the player's head.
struct CashIncomeViewModel : PopupViewModelBase
{
};

} // namespace rooftop
