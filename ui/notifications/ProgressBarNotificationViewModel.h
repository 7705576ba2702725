#pragma once

#include "base/maths/Gradient.h"
#include "ui/notifications/TextNotificationViewModel.h"

namespace rooftop {

// A text banner with a bar that moves on. Its colours are the ends of the gradients.
struct ProgressBarNotificationViewModel : TextNotificationViewModel
{
	int PreviousValue = 0;
	int CurrentValue = 0;
	int MaxValue = 0;
	Gradient SliderFillGradient;
	Gradient SliderBackgroundGradient;
};

} // namespace rooftop
