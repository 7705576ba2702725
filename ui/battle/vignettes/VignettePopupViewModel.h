#pragma once

#include "ui/battle/vignettes/VignetteBlinkConfig.h"
#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// A blink of colour over the whole screen.
struct VignettePopupViewModel : PopupViewModelBase
{
	NotifyCommand<VignetteBlinkConfig> Blink;

	SHOWN_WITH(PopupViewModelBase, Blink)
};

} // namespace rooftop
