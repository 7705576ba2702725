#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The health bars of enemies.
struct HealthBarSetPopupViewModel : PopupViewModelBase
{
};

} // namespace rooftop
