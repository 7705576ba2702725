#include "studio/notifications/NotificationDatabse.h"

#include "base/random/Random.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_INTERFACE(INotificationCondition)
DESCRIBE_INTERFACE(INotificationTime)
DESCRIBE_DERIVED(AlwaysNeeded, INotificationCondition)
DESCRIBE(Notification, IsNeedEvent)
DESCRIBE(NotificationContainer, Notification, Titles, Frases)
DESCRIBE_DERIVED(NotificationWithTime, NotificationContainer, ScheduleTime)
DESCRIBE(NotificationDay, DayNumber, Containers)
DESCRIBE(NotificationDatabse, NotificationDays)

LocalizedString NotificationContainer::GetContent() const
{
	if (Frases.IsEmpty() || !IsNeedToSchedule())
		return {};
	return Frases[Random::OfEngine().Next(0, Frases.Count())];
}

LocalizedString NotificationContainer::GetTitleForNotification(const LocalizedString& message) const
{
	const auto place = std::ranges::find(Frases, message) - Frases.begin();
	return place < std::min(Frases.Count(), Titles.Count()) ? Titles[place] : LocalizedString();
}

} // namespace rooftop
