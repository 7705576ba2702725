#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// How many deliveries are done.
struct DeliveryProgressViewModel : PopupViewModelBase
{
};

} // namespace rooftop
