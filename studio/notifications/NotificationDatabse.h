#pragma once

#include "base/records/Describe.h"
#include "base/time/DateTime.h"
#include "engine/localisation/LocalizedString.h"

namespace rooftop {

// A condition that content names: `"IsNeedEvent": { "$type": "AlwaysNeeded" }`. Conditions that look at the game stand
// beside the code that they look at.
class INotificationCondition : public Polymorphic
{
public:
	virtual bool Holds() const = 0;

	DESCRIBED(INotificationCondition)
};

class INotificationTime : public Polymorphic
{
public:
	virtual DateTime Get() const = 0; // by the device's clock

	DESCRIBED(INotificationTime)
};

class AlwaysNeeded : public INotificationCondition
{
public:
	bool Holds() const override { return true; }

	DESCRIBED(AlwaysNeeded)
};

// On the next Saturday, at this hour.
class AtTheWeekend : public INotificationTime
{
public:
	int Hour = 18;

	DateTime Get() const override;

	DESCRIBED(AtTheWeekend)
};

// An asset that says when a kind of reminder makes sense.
struct Notification
{
	Owned<INotificationCondition> IsNeedEvent;

	bool IsNeedToSchedule() const { return IsNeedEvent && IsNeedEvent->Holds(); }

	DESCRIBED(Notification)
};

// The phrases of a reminder, one of which is shown. Each has the title at its place.
struct NotificationContainer
{
	std::shared_ptr<const rooftop::Notification> Notification;
	List<LocalizedString> Titles;
	List<LocalizedString> Frases;

	bool IsNeedToSchedule() const { return Notification && Notification->IsNeedToSchedule(); }

	// A phrase by chance; none if the reminder isn't needed.
	LocalizedString GetContent() const;
	LocalizedString GetTitleForNotification(const LocalizedString& message) const;

	DESCRIBED(NotificationContainer)
};

struct NotificationWithTime : NotificationContainer
{
	Owned<INotificationTime> ScheduleTime;

	DESCRIBED(NotificationWithTime)
};

// The first container that is needed is shown so many days after the last start.
struct NotificationDay
{
	int DayNumber = 0;
	List<NotificationContainer> Containers;

	DESCRIBED(NotificationDay)
};

struct NotificationDatabse
{
	List<NotificationDay> NotificationDays;

	DESCRIBED(NotificationDatabse)
};

} // namespace rooftop
