/*
 * Ends the former state and puts the new one in its place.
 */
#include "app/boot/GameStateMachine.h"

#include "engine/frame/FrameLoop.h"

namespace rooftop {

void GameStateMachine::ExitActiveState()
{
	if (_activeState)
		_activeState->Exit();
}

void GameStateMachine::Activate(std::shared_ptr<IExitableState> state)
{
	// From here `state` holds the former state, which is null on the first activation.
	std::swap(_activeState, state);
	FrameLoop::Current().Discard(std::make_unique<std::shared_ptr<IExitableState>>(std::move(state)));
}

} // namespace rooftop
