#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The prompts of what the player can do here.
struct InteractionsPopupViewModel : PopupViewModelBase
{
};

} // namespace rooftop
