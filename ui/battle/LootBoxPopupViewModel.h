#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The button that opens a loot box.
struct LootBoxPopupViewModel : PopupViewModelBase
{
};

} // namespace rooftop
