#pragma once

#include "engine/scene/Component.h"
#include "studio/notifications/NotificationDatabse.h"

namespace rooftop {

class NotificationManager;

// Plans reminders for moments that are worked out, such as the end of a long wait.
class NotificationsSender : public Component
{
public:
	List<NotificationWithTime> Notifications;

	void TryRegisterNotifications(const NotificationManager& manager) const;

	DESCRIBED(NotificationsSender)
};

} // namespace rooftop
