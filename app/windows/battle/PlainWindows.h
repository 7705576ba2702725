#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/battle/EmptyScreenViewModel.h"
#include "ui/battle/arena/ArenaProgressViewModel.h"
#include "ui/battle/input/QuickTimeEventsPopupViewModel.h"
#include "ui/battle/vignettes/CinematicFadePopupModel.h"

namespace rooftop {

// These only show: whoever asks for such a window fills it.

class EmptyScreenMediator final : public WindowMediator<EmptyScreenViewModel>
{
public:
	EmptyScreenMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking)
		: WindowMediator("EmptyScreenMediator"_window, windows, tracking) {}
};

class QuickTimeEventsPopupViewMediator final : public WindowMediator<QuickTimeEventsPopupViewModel>
{
public:
	QuickTimeEventsPopupViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking)
		: WindowMediator({}, windows, tracking) {}
};

// A wave of the arena says itself how far it has come, and when the bar is seen.
class ArenaProgressViewMediator final : public WindowMediator<ArenaProgressViewModel>
{
public:
	ArenaProgressViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking)
		: WindowMediator({}, windows, tracking) {}
};

class CinematicFadePopupMediator final : public WindowMediator<CinematicFadePopupModel>
{
public:
	CinematicFadePopupMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking)
		: WindowMediator({}, windows, tracking) {}
};

} // namespace rooftop
