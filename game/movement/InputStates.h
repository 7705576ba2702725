#pragma once

#include "base/events/Event.h"
#include "game/movement/ButtonState.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace rooftop {

// The button of one action. It counts in real time, so that it works while the game is paused, too.
class InputActionState
{
public:
	explicit InputActionState(std::string action) : _action(std::move(action)) {}

	// The action, the new state, and the seconds since the press. States are told again when they repeat.
	Event<std::string_view, ButtonState, float> OnSetState;

	const std::string& Action() const { return _action; }
	ButtonState State() const { return _state; }

	// To be called in every frame in which the button is down. After the delay it tells `Hold`, again and again.
	void Press(float holdDelay);
	void Release();

	// Releases it for the player. It stays so until he lifts his finger.
	void LetGo();
	void Reset() { SetState(ButtonState::None); }
	void SetState(ButtonState state);

private:
	std::string _action;
	ButtonState _state = ButtonState::None;
	bool _isLetGo = false;         // though the finger may still be down
	double _pressTime = 0;         // moved forward each time that `Hold` is told again
	double _realTimePressTime = 0;
};

// The buttons of all actions that anybody asked for. An action has the name of the skill family that it starts.
class InputStates
{
public:
	explicit InputStates(float holdDelay) : _holdDelay(holdDelay) {}

	// Tells the changes of every button, before the button's own listeners hear of them.
	Event<std::string_view, ButtonState, float> OnSetState;

	float HoldDelay() const { return _holdDelay; }

	// The button stays at its address as long as the game runs.
	InputActionState& GetActionState(std::string_view action);

	// In the order in which they were first asked for. The list may grow while a button tells its state: go by index.
	const std::vector<std::unique_ptr<InputActionState>>& Inputs() const { return _inputs; }

	// Switching off resets all buttons.
	void SetActive(bool isActive);

private:
	float _holdDelay;
	std::vector<std::unique_ptr<InputActionState>> _inputs;
	std::vector<Subscription> _changes;
};

} // namespace rooftop
