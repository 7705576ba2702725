#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/battle/missions/DeliveryProgressViewModel.h"

namespace rooftop {

class SignalBus;

// What is delivered while the popup is hidden isn't shown later.
class DeliveryProgressViewMediator final : public WindowMediator<DeliveryProgressViewModel>
{
public:
	DeliveryProgressViewMediator(IWindowModelsFactory& windows, SignalBus& signals);

protected:
	void OnShow() override;

private:
	SignalBus& _signals;
	Subscription _clear;
};

} // namespace rooftop
