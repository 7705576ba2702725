/*
 * Shows or hides the countdown popup when the game signals it, and turns the progress of a lerp
 * into the time left.
 */
#include "app/windows/battle/TimerPopupViewMediator.h"

#include "base/events/SignalBus.h"
#include "game/signals/BattleScreenSignals.h"
#include "studio/routines/CoroutineExtention.h"

namespace rooftop {

TimerPopupViewMediator::TimerPopupViewMediator(IWindowModelsFactory& windows, SignalBus& game)
	: WindowMediator(windows),
	  _setActive(game.Subscribe<SetActiveTimerPopupSignal>(
		  [this](const SetActiveTimerPopupSignal& signal) { SetActive(signal); }))
{
}

void TimerPopupViewMediator::SetActive(const SetActiveTimerPopupSignal& signal)
{
	// A new signal replaces the running countdown. With a duration of 10, a part of 0.25 shows
	// 7.5.
	_countdown.Stop();
	if (signal.State)
		_countdown.Start(CoroutineExtention::StartLerp(signal.Duration,
			[this, duration = signal.Duration](float part) { Window.Time.Set(duration * (1 - part)); }));
	Window.IsActive.Set(signal.State);
}

} // namespace rooftop
