#pragma once

#include "base/events/Event.h"
#include "game/movement/ButtonState.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace rooftop {

// The button of one action, in real time: it presses while the game is paused too.
class InputActionState
{
public:
	explicit InputActionState(std::string action) : _action(std::move(action)) {}

	// The action, the new state, and the seconds since the press. States are told again when they repeat.
	Event<std::string_view, ButtonState, float> OnSetState;

	const std::string& Action() const { return _action; }
	ButtonState State() const { return _state; }

	// In every frame in which it is down. It holds after the delay, and tells so again and again.
	void Press(float holdDelay);
	void Release();
	void Reset() { SetState(ButtonState::None); }
	void SetState(ButtonState state);

private:
	std::string _action;
	ButtonState _state = ButtonState::None;
	double _pressTime = 0;         // moved on with each hold that is told
	double _realTimePressTime = 0;
};

// The buttons of all actions that anybody asked for. An action is called as the family of skills that it starts.
class InputStates
{
public:
	explicit InputStates(float holdDelay) : _holdDelay(holdDelay) {}

	// Tells the changes of every button, before those who listen to one alone hear of it.
	Event<std::string_view, ButtonState, float> OnSetState;

	float HoldDelay() const { return _holdDelay; }

	// It stays at its place for the whole run.
	InputActionState& GetActionState(std::string_view action);

	// In the order in which they were first asked for. The list may grow while a button tells its state: go by index.
	const std::vector<std::unique_ptr<InputActionState>>& Inputs() const { return _inputs; }

	// Switching off resets all buttons.
	void SetActive(bool isActive);

private:
	void Tell(std::string_view action, ButtonState state, float duration) { OnSetState.Raise(action, state, duration); }

	float _holdDelay;
	std::vector<std::unique_ptr<InputActionState>> _inputs;
};

} // namespace rooftop
