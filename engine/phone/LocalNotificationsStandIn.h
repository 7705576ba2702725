/*
 * Keeps a list of the scheduled notifications in place of showing them.
 */
#pragma once

#include "engine/phone/ILocalNotifications.h"
#include "engine/phone/StandIn.h"

namespace rooftop {

class LocalNotificationsStandIn final : public ILocalNotifications, public StandIn
{
public:
	static LocalNotificationsStandIn& Current() { return Context::Current().Get<LocalNotificationsStandIn>(); }

	// What the phone is going to show.
	std::vector<LocalNotification> Scheduled;

	void Schedule(const LocalNotification& notification) override
	{
		Note("Schedule {0} {1}", notification.Time, notification.Key);
		// Entries stay past their time, and one with a key already in the list is added beside the
		// other; here only CancelAll removes them.
		Scheduled.push_back(notification);
	}
	void CancelAll() override
	{
		Note("CancelAll");
		Scheduled.clear();
	}
};

} // namespace rooftop
