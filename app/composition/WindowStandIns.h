#pragma once

#include "app/windows/WindowMediator.h"

#include <memory>
#include <vector>

namespace rooftop {

class IUINavigator;

// Answer for windows whose mediators aren't built yet, since play waits for them: the windows of play just show,
// and a conversation is over a frame later. A real mediator takes the place of its line in the source.
class WindowStandIns
{
public:
	WindowStandIns(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking, IUINavigator& navigator);

private:
	std::vector<std::unique_ptr<AnyWindowMediator>> _mediators;
};

} // namespace rooftop
