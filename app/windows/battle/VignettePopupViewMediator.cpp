#include "app/windows/battle/VignettePopupViewMediator.h"

#include "base/events/SignalBus.h"
#include "game/signals/BattleScreenSignals.h"

namespace rooftop {

VignettePopupViewMediator::VignettePopupViewMediator(IWindowModelsFactory& windows,
	IViewNavigationTrackingService& tracking, SignalBus& game)
	: WindowMediator({}, windows, tracking),
	  _showVignette(game.Subscribe<ShowVignetteSignal>(
		  [this](const ShowVignetteSignal& signal) { Window.Blink.Execute(signal.Config); }))
{
}

} // namespace rooftop
