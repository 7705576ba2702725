#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The pointers of the tutorial.
struct TutorialPopupViewModel : PopupViewModelBase
{
};

} // namespace rooftop
