/*
 * Passes delivery progress from the signal bus to the window model. Updates are heard only while
 * the window is shown, clearing as long as the mediator lives.
 */
#include "app/windows/battle/DeliveryProgressViewMediator.h"

#include "base/events/SignalBus.h"
#include "game/signals/BattleScreenSignals.h"

namespace rooftop {

// Subscribed here and not in OnShow, so that a clear isn't missed while the window is hidden.
DeliveryProgressViewMediator::DeliveryProgressViewMediator(IWindowModelsFactory& windows, SignalBus& signals)
	: WindowMediator(windows), _signals(signals),
	  _clear(signals.Subscribe<ClearDeliveryProgressSignal>([this] { Window.Clear.Execute(); }))
{
}

void DeliveryProgressViewMediator::OnShow()
{
	WhileShown(_signals.Subscribe<UpdateDeliveryProgressSignal>([this](const UpdateDeliveryProgressSignal& signal) {
		Window.CanShow.SetAndTell(true);
		Window.MaxItemsCount.SetAndTell(signal.MaxItemsCount);
		Window.CurrentItemIndex.SetAndTell(signal.CurrentItemIndex);
	}));
}

} // namespace rooftop
