/*
 * Replaces the phone's whole plan of reminders at each update. UpdateAllNotification cancels
 * everything, stops there if the player has switched reminders off, and otherwise lets the Sender
 * plan its own before the days of the Db follow. Both ways end in Schedule, which hands a reminder
 * to the phone. Start, a change of language, Restart and switching reminders on all lead to this
 * update.
 */
#include "studio/notifications/NotificationManager.h"

#include "engine/localisation/Localization.h"
#include "engine/phone/ILocalNotifications.h"
#include "engine/preferences/Preferences.h"
#include "studio/DevLogs.h"
#include "studio/notifications/NotificationsSender.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(NotificationManager, Component, AllowTimeSpace, ZeroDayScheduleHour, DefaultScheduleHour,
	Sender, Db)

namespace {

constexpr std::string_view AllowSendNotificationsKey = "AllowSendNotifications";

void CancelAll()
{
	DevLogs::Log("Dev: NotificationManager => cancel all");
	ILocalNotifications::Current().CancelAll();
}

} // namespace

void NotificationManager::WhenCreated()
{
	Scenes::Current().KeepAcrossLoads(Object());
	DevLogs::Log("Dev: NotificationManager => init");
}

void NotificationManager::WhenStarted()
{
	_language = Localization::Current().LanguageChanged.Subscribe([this] { UpdateAllNotification(); });
	UpdateAllNotification();
}

bool NotificationManager::AllowSendNotifications()
{
	return Preferences::Current().Plain.GetBool(AllowSendNotificationsKey, true);
}

void NotificationManager::SetAllowSendNotifications(bool isAllowed)
{
	// Must be stored first, since UpdateAllNotification reads the choice back.
	Preferences::Current().Plain.SetBool(AllowSendNotificationsKey, isAllowed);
	if (isAllowed)
		UpdateAllNotification();
	else
		CancelAll();
}

void NotificationManager::Restart()
{
	if (const Ref<NotificationManager>& manager = Instance())
		manager->UpdateAllNotification();
}

void NotificationManager::UpdateAllNotification()
{
	// Comes before the check, so that old reminders go even when no new ones may follow, and
	// planning again doesn't double them.
	CancelAll();
	if (!AllowSendNotifications())
		return;
	if (Sender)
		Sender->TryRegisterNotifications(*this);
	if (Db)
		RegisterDays();
	DevLogs::Log("Dev: NotificationManager => Notification registration complete");
}

// The phrase of the first day isn't repeated on later ones if there are others.
void NotificationManager::RegisterDays() const
{
	std::string firstDayFrase;
	for (const NotificationDay& day : Db->NotificationDays)
	{
		// Only the first needed container of a day counts; a day without one gets no reminder.
		auto container = std::ranges::find_if(day.Containers, &NotificationContainer::IsNeedToSchedule);
		if (container == day.Containers.end())
			continue;
		LocalizedString content = container->GetContent();
		// Picks at most 5 more times, so a container with a single phrase may still repeat it.
		for (int picks = 1; picks < 6 && content.ToString() == firstDayFrase; ++picks)
			content = container->GetContent();
		// Only days listed after day 1 are compared with its phrase, so the order in the content
		// matters.
		if (day.DayNumber == 1)
			firstDayFrase = content.ToString();
		RegitserNotification(day.DayNumber, container->GetTitleForNotification(content), content);
	}
}

void NotificationManager::RegitserNotification(int day, const LocalizedString& title,
	const LocalizedString& content) const
{
	const DateTime now = DateTime::Now();
	const bool isAllowed = IsAllowableTime(now);
	if (day == 0)
	{
		const DateTime time = now + Duration::FromHours(ZeroDayScheduleHour);
		// Both now and the planned time must be allowed: with 3 hours and a window of 10 to 22, a
		// start at 15:00 plans 18:00, but one at 20:00 plans nothing.
		if (isAllowed && IsAllowableTime(time))
			Schedule(time, title, content);
		return;
	}
	const Duration hour = Duration::FromHours(DefaultScheduleHour) + Duration::FromSeconds(now.Second());
	// A start at 14:20 plans day 2 for 14:20; one at 23:30:15 plans day 1 for 19:00:15 tomorrow.
	Schedule((isAllowed ? now : now.Date() + hour) + Duration::FromDays(day), title, content);
}

bool NotificationManager::IsAllowableTime(DateTime time) const
{
	// Only the whole hour counts, so 21:59 passes and 22:00 doesn't. A window across midnight,
	// with x above y, would allow no hour.
	return AllowTimeSpace.x <= time.Hour() && time.Hour() < AllowTimeSpace.y;
}

void NotificationManager::Schedule(DateTime date, const LocalizedString& title,
	const LocalizedString& content) const
{
	const LocalNotification notification{date, title.ToString(), content.ToString(),
		std::string(title.Term().View())};
	if (notification.Title.empty() || notification.Content.empty())
		return;
	DevLogs::Log("Dev: NotificationManager => Schedule");
	ILocalNotifications::Current().Schedule(notification);
}

} // namespace rooftop
