/*
 * Hands the config of a ShowVignetteSignal to the window's Blink command; the subscription is a
 * member, so it listens as long as the mediator lives.
 */
#include "app/windows/battle/VignettePopupViewMediator.h"

#include "base/events/SignalBus.h"
#include "game/signals/BattleScreenSignals.h"

namespace rooftop {

VignettePopupViewMediator::VignettePopupViewMediator(IWindowModelsFactory& windows, SignalBus& game)
	: WindowMediator(windows),
	  _showVignette(game.Subscribe<ShowVignetteSignal>(
		  [this](const ShowVignetteSignal& signal) { Window.Blink.Execute(signal.Config); }))
{
}

} // namespace rooftop
