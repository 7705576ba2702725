#pragma once

#include "ui/core/View.h"
#include "ui/notifications/BannerNotificationView.h"
#include "ui/notifications/ProgressBarNotificationViewModel.h"

namespace rooftop {

class Slider;

// The banner with a bar and a counter that go on to the new value.
class ProgressBarNotificationView
	: public View<ProgressBarNotificationView, ProgressBarNotificationViewModel, BannerNotificationView>
{
public:
	Ref<Label> ProgressText;
	Ref<rooftop::Slider> Slider;
	Ref<Image> SliderFill;
	Ref<Image> SliderBackground;

	void ShowNotification();

	DESCRIBED(ProgressBarNotificationView)
};

} // namespace rooftop
