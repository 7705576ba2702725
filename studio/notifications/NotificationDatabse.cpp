/*
 * Works out when a weekend reminder is due and which phrase and title a container gives. Callers
 * pick the phrase first and then look up its title by that phrase.
 */
#include "studio/notifications/NotificationDatabse.h"

#include "base/random/Random.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_INTERFACE(INotificationCondition)
DESCRIBE_INTERFACE(INotificationTime)
DESCRIBE_DERIVED(AlwaysNeeded, INotificationCondition)
DESCRIBE_DERIVED(AtTheWeekend, INotificationTime, Hour)
DESCRIBE(Notification, IsNeedEvent)
DESCRIBE(NotificationContainer, Notification, Titles, Frases)
DESCRIBE_DERIVED(NotificationWithTime, NotificationContainer, ScheduleTime)
DESCRIBE(NotificationDay, DayNumber, Containers)
DESCRIBE(NotificationDatabse, NotificationDays)

DateTime AtTheWeekend::Get() const
{
	const DateTime now = DateTime::Now();
	const auto weekday = static_cast<int>(now.Ticks() / Duration::TicksADay % 7); // the first day of year 1 was a Monday
	// Monday is 0 and Saturday 5: a Thursday, 3, adds 2 days, while a Sunday, 6, goes back 1 day
	// and gets a week added below. So does a Saturday once the hour has come.
	const DateTime saturday = now.Date() + Duration::FromDays(5 - weekday) + Duration::FromHours(Hour);
	return saturday > now ? saturday : saturday + Duration::FromDays(7);
}

LocalizedString NotificationContainer::GetContent() const
{
	if (Frases.IsEmpty() || !IsNeedToSchedule())
		return {};
	return Frases[Random::OfEngine().Next(0, Frases.Count())];
}

LocalizedString NotificationContainer::GetTitleForNotification(const LocalizedString& message) const
{
	const auto place = std::ranges::find(Frases, message) - Frases.begin();
	// A phrase that isn't found has the place Frases.Count() and so gets an empty title, as does
	// one beyond the end of a shorter list of titles.
	return place < std::min(Frases.Count(), Titles.Count()) ? Titles[place] : LocalizedString();
}

} // namespace rooftop
