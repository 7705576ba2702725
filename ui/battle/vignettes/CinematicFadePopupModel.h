#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The fade around cinematic scenes.
struct CinematicFadePopupModel : PopupViewModelBase
{
};

} // namespace rooftop
