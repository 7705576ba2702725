#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// How far a wave of the arena has come.
struct ArenaProgressViewModel : PopupViewModelBase
{
	Property<float> Progress; // the share of the wave's health that is gone
	Property<bool> IsPopupEnabled;

	SHOWN_WITH(PopupViewModelBase, (Progress, ProgressSlider), (IsPopupEnabled, Enabled))
};

} // namespace rooftop
