#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// Announces a new feature, once.
struct NewFeatureUpdatePopupViewModel : PopupViewModelBase
{
	ActionCommand Back;
	ActionCommand LookAtFeatureClick;
};

} // namespace rooftop
