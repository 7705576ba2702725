#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The countdown of a mission.
struct TimerPopupViewModel : PopupViewModelBase
{
	Property<float> Time;    // seconds left
	Property<bool> IsActive; // it runs and shows

	SHOWN_WITH(PopupViewModelBase, Time, IsActive)
};

} // namespace rooftop
