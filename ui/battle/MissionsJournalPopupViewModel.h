#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The notice that a mission begins.
struct MissionsJournalPopupViewModel : PopupViewModelBase
{
};

} // namespace rooftop
