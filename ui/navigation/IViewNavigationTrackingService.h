#pragma once

#include "base/events/Event.h"

#include <string>

namespace rooftop {

// Which window is on top. Mediators report their windows, each by its mediator's name: "BattleScreenViewMediator".
class IViewNavigationTrackingService
{
public:
	virtual ~IViewNavigationTrackingService() = default;

	Event<std::string, std::string> CurrentViewChanged; // the window now, the one before

	virtual bool IsCurrentViewBattleScreen() const = 0;
	virtual bool IsCurrentViewTalk() const = 0;
	virtual const std::string& CurrentViewName() const = 0;  // "None" before any was shown
	virtual const std::string& PreviousViewName() const = 0; // likewise

	// Notes that a window came on top.
	virtual void ShowView(const std::string& viewName) = 0;

	// Notes that a window went. `CurrentViewChanged` tells it only if it was on top. The battle screen below others is kept.
	virtual void HideView(const std::string& viewName) = 0;
};

} // namespace rooftop
