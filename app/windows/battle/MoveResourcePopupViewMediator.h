#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/battle/cash/MoveResourcePopupViewModel.h"

namespace rooftop {

// What flies to its counter is heard when it arrives.
class MoveResourcePopupViewMediator final : public WindowMediator<MoveResourcePopupViewModel>
{
public:
	explicit MoveResourcePopupViewMediator(IWindowModelsFactory& windows);

private:
	Subscription _flight;
	Flows _sounds;
};

} // namespace rooftop
