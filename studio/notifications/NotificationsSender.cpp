/*
 * Goes through reminders that carry their own time, and passes those that are needed to the
 * manager's Schedule.
 */
#include "studio/notifications/NotificationsSender.h"

#include "studio/notifications/NotificationManager.h"

namespace rooftop {

DESCRIBE_DERIVED(NotificationsSender, Component, Notifications)

void NotificationsSender::TryRegisterNotifications(const NotificationManager& manager) const
{
	for (const NotificationWithTime& notification : Notifications)
	{
		if (!notification.ScheduleTime || !notification.IsNeedToSchedule())
			continue;
		// Picked once and kept, because the title is found by this phrase and a second pick could
		// give another.
		const LocalizedString content = notification.GetContent();
		const LocalizedString title = notification.GetTitleForNotification(content);
		manager.Schedule(notification.ScheduleTime->Get(), title, content);
	}
}

} // namespace rooftop
