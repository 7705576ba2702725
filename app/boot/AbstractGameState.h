#pragma once

#include "app/boot/GameStateMachine.h"

namespace rooftop {

// A step of the start. Entering its successor is the last thing that it does.
class AbstractGameState : public IState
{
protected:
	// In seconds, for a successor that shall wait: `_stateMachine.Enter<Next>(EnterDelay)`.
	static constexpr float EnterDelay = 0.3f;

	explicit AbstractGameState(GameStateMachine& stateMachine) : _stateMachine(stateMachine) {}

	GameStateMachine& _stateMachine;
};

} // namespace rooftop
