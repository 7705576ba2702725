#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The shop.
struct ShopPopupViewModel : PopupViewModelBase
{
};

} // namespace rooftop
