#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// Cash for watching an ad.
struct InstantMoneyViewModel : PopupViewModelBase
{
};

} // namespace rooftop
