#pragma once

#include "app/boot/AbstractGameState.h"

namespace rooftop {

class IWindowProvider;

// Shows the player that the game is loading.
class BootstrapState final : public AbstractGameState
{
public:
	BootstrapState(IWindowProvider& windowProvider, GameStateMachine& stateMachine)
		: AbstractGameState(stateMachine), _windowProvider(windowProvider) {}

	void Enter() override;
	void Exit() override;

private:
	IWindowProvider& _windowProvider;
};

} // namespace rooftop
