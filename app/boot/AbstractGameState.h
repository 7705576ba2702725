#pragma once

#include "app/boot/GameStateMachine.h"

namespace rooftop {

// A step of the start. Entering its successor is the last thing that it does.
class AbstractGameState : public IState
{
protected:
	explicit AbstractGameState(GameStateMachine& stateMachine) : _stateMachine(stateMachine) {}

	GameStateMachine& _stateMachine;
};

} // namespace rooftop
