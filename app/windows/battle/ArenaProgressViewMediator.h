#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/battle/ArenaProgressViewModel.h"

namespace rooftop {

// The mission itself fills the bar and says when it is seen.
class ArenaProgressViewMediator final : public WindowMediator<ArenaProgressViewModel>
{
public:
	ArenaProgressViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking)
		: WindowMediator({}, windows, tracking) {}
};

} // namespace rooftop
