#pragma once

#include "base/events/Event.h"

namespace rooftop {

class ICheatPanelService
{
public:
	virtual ~ICheatPanelService() = default;

	Event<bool> VisibilityChanged; // of the testers' options: whether they are shown now

	virtual bool IsVisible() const = 0;
};

} // namespace rooftop
