#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The state of what has to be defended.
struct DefendObjectMissionPopupViewModel : PopupViewModelBase
{
};

} // namespace rooftop
