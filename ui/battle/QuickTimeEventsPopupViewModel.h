#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The buttons that must be hit in time.
struct QuickTimeEventsPopupViewModel : PopupViewModelBase
{
};

} // namespace rooftop
