#pragma once

#include "app/windows/WindowMediator.h"

#include <memory>
#include <vector>

namespace rooftop {

// Answer for windows whose mediators aren't built yet: they just show. A real mediator takes the place of its line in
// the source.
class WindowStandIns
{
public:
	WindowStandIns(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking);

private:
	std::vector<std::unique_ptr<AnyWindowMediator>> _mediators;
};

} // namespace rooftop
