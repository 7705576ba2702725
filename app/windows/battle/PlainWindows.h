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
	explicit QuickTimeEventsPopupViewMediator(IWindowModelsFactory& windows) : WindowMediator(windows) {}
};

// A wave of the arena says itself how far it has come, and when the bar is seen.
class ArenaProgressViewMediator final : public WindowMediator<ArenaProgressViewModel>
{
public:
	explicit ArenaProgressViewMediator(IWindowModelsFactory& windows) : WindowMediator(windows) {}
};

class CinematicFadePopupMediator final : public WindowMediator<CinematicFadePopupModel>
{
public:
	explicit CinematicFadePopupMediator(IWindowModelsFactory& windows) : WindowMediator(windows) {}
};

} // namespace rooftop
