#pragma once

#include "game/movement/IMovementState.h"
#include "studio/StateMachine.h"

#include <memory>
#include <vector>

namespace rooftop {

// The ways in which one unit can move, of which one is active. It owns them.
class ThirdPersonMovementStateMachine final : public StateMachine
{
public:
	template<class State, class... Arguments>
	State& Add(Arguments&&... arguments)
	{
		auto state = std::make_unique<State>(std::forward<Arguments>(arguments)...);
		State& added = *state;
		_states.push_back(std::move(state));
		return added;
	}

private:
	std::vector<std::unique_ptr<IMovementState>> _states;
};

} // namespace rooftop
