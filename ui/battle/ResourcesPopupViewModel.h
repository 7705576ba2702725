#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The bar that counts cash and other resources.
struct ResourcesPopupViewModel : PopupViewModelBase
{
};

} // namespace rooftop
