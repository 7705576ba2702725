#pragma once

#include "base/time/DateTime.h"

#include <string>

namespace rooftop {

struct LocalNotification
{
	DateTime Time; // by the device's clock
	std::string Title;
	std::string Content;
	std::string Key;
};

// Messages that the phone shows at their time, also while the game is closed.
class ILocalNotifications
{
public:
	static ILocalNotifications& Current();
	virtual ~ILocalNotifications() = default;

	virtual void Schedule(const LocalNotification& notification) = 0;
	virtual void CancelAll() = 0;
};

} // namespace rooftop
