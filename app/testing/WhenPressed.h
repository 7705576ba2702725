#pragma once

#include "game/movement/ButtonState.h"
#include "game/movement/IInputManager.h"
#include "game/movement/InputStates.h"

namespace rooftop {

// Runs `act` at each press of the action's button, for as long as the component lives.
template<class Owner, class Act>
void WhenPressed(Owner& owner, IInputManager& input, const std::string& action, Act act)
{
	input.States().OnSetState.Subscribe([&action, act](std::string_view pressed, ButtonState state, float) {
		if (state == ButtonState::Press && pressed == action)
			act();
	}).EndWith(owner);
}

} // namespace rooftop
