#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The dialogue over the radio.
struct DialoguePopupViewModel : PopupViewModelBase
{
};

} // namespace rooftop
