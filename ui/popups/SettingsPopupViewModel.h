#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The player's settings.
struct SettingsPopupViewModel : PopupViewModelBase
{
};

} // namespace rooftop
