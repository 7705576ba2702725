#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/battle/vignettes/VignettePopupViewModel.h"

namespace rooftop {

class SignalBus;

// Flashes the screen when play asks for it.
class VignettePopupViewMediator final : public WindowMediator<VignettePopupViewModel>
{
public:
	VignettePopupViewMediator(IWindowModelsFactory& windows, SignalBus& game);

private:
	Subscription _showVignette;
};

} // namespace rooftop
