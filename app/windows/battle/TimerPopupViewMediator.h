#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/battle/missions/TimerPopupViewModel.h"

namespace rooftop {

class SignalBus;
struct SetActiveTimerPopupSignal;

// Counts down the time that a mission gives for a task.
class TimerPopupViewMediator final : public WindowMediator<TimerPopupViewModel>
{
public:
	TimerPopupViewMediator(IWindowModelsFactory& windows, SignalBus& game);

private:
	void SetActive(const SetActiveTimerPopupSignal& signal);

	Subscription _setActive;
	Flows _countdown;
};

} // namespace rooftop
