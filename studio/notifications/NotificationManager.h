#pragma once

#include "base/maths/Vector2.h"
#include "studio/notifications/NotificationDatabse.h"
#include "studio/scene/Singletone.h"

namespace rooftop {

class NotificationsSender;

// Plans what the phone shows while the game is closed, anew at each start and for each language: reminders on the days that
// content names, at an hour when people are awake.
class NotificationManager : public Singletone<NotificationManager>
{
public:
	Vector2 AllowTimeSpace = {10, 22}; // the hours of the day from x to before y
	int ZeroDayScheduleHour = 3;       // hours from now, for a reminder on the same day
	int DefaultScheduleHour = 19;      // the hour of reminders, if the game was last started outside the allowed hours
	Ref<NotificationsSender> Sender;
	std::shared_ptr<const NotificationDatabse> Db;

	// The player's choice; on until he switches them off.
	static bool AllowSendNotifications();
	void SetAllowSendNotifications(bool isAllowed);

	// Plans all reminders anew.
	static void Restart();
	void UpdateAllNotification();

	// Leaves out a reminder that has no text in the player's language.
	void Schedule(DateTime date, const LocalizedString& title, const LocalizedString& content) const;

	void WhenCreated() override;
	void WhenStarted() override;

	DESCRIBED(NotificationManager)

private:
	void RegisterDays() const;
	void RegitserNotification(int day, const LocalizedString& title, const LocalizedString& content) const;
	bool IsAllowableTime(DateTime time) const;

	Subscription _language;
};

} // namespace rooftop
