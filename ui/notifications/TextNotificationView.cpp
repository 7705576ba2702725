/*
 * Shows the plain banner, with no steps between fading in and staying.
 */
#include "ui/notifications/TextNotificationView.h"

namespace rooftop {

DESCRIBE_DERIVED(TextNotificationView, BannerNotificationView)

void TextNotificationView::ShowNotification()
{
	FadeIn();
	StayAndHide();
}

} // namespace rooftop
