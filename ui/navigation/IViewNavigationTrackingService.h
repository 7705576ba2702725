#pragma once

#include <string>

namespace rooftop {

// Which window is on top. A window's name is that of its mediator: "BattleScreenViewMediator".
class IViewNavigationTrackingService
{
public:
	virtual ~IViewNavigationTrackingService() = default;

	virtual const std::string& CurrentViewName() const = 0;
	virtual const std::string& PreviousViewName() const = 0; // "None" before any was shown
};

} // namespace rooftop
