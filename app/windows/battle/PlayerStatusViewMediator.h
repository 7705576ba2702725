#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/battle/bars/PlayerStatusViewModel.h"

namespace rooftop {

class IFreePlayStatusProvider;
class IInactiveStatusProvider;
class IPlayerProvider;

// Shows testers what the game thinks that the player does.
class PlayerStatusViewMediator final : public WindowMediator<PlayerStatusViewModel>
{
public:
	PlayerStatusViewMediator(IWindowModelsFactory& windows, const IPlayerProvider& players,
		const IFreePlayStatusProvider& freePlay, const IInactiveStatusProvider& inactive);

private:
	Subscription _freePlay;
	Subscription _inactive;
	Subscription _inBattle;
};

} // namespace rooftop
