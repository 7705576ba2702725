#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// Covers the screen while scenes change.
struct FadePopupViewModel : PopupViewModelBase
{
};

} // namespace rooftop
