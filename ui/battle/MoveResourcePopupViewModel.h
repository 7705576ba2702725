#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The icons that fly to the bar of resources.
struct MoveResourcePopupViewModel : PopupViewModelBase
{
};

} // namespace rooftop
