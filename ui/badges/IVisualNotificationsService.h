#pragma once

#include "base/events/Property.h"

#include <string>

namespace rooftop {

// The board of the small counters on buttons, by which players see that something waits. Whoever knows of it sets a
// count under a key of VisualNotificationsList, and badges show the sum of their keys. They last for the run.
class IVisualNotificationsService
{
public:
	virtual ~IVisualNotificationsService() = default;

	virtual const Property<int>& GetAmount(const std::string& key) = 0; // 0 before anybody set it
	virtual void SetAmount(const std::string& key, int value) = 0;
};

} // namespace rooftop
