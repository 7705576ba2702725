/*
 * Binds the shared banner to a text view model; ShowNotification is the only thing this class adds
 * to it.
 */
#pragma once

#include "ui/core/View.h"
#include "ui/notifications/BannerNotificationView.h"
#include "ui/notifications/TextNotificationViewModel.h"

namespace rooftop {

class TextNotificationView : public View<TextNotificationView, TextNotificationViewModel, BannerNotificationView>
{
public:
	void ShowNotification();

	DESCRIBED(TextNotificationView)
};

} // namespace rooftop
