#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The floating texts of combat.
struct CombatMessagesViewModel : PopupViewModelBase
{
};

} // namespace rooftop
