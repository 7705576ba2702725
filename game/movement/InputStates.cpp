/*
 * Turns calls per frame into button states for each action and tells them to listeners. Each
 * button raises its own event, which the collection passes on through a subscription made when the
 * button is first asked for.
 */
#include "game/movement/InputStates.h"

#include "engine/frame/FrameLoop.h"

namespace rooftop {

static double Now() { return FrameLoop::Current().Time().RealTime(); }

void InputActionState::SetState(ButtonState state)
{
	const double now = Now();
	// Only a press sets this time, so a repeated hold still tells the seconds since the press.
	if (state == ButtonState::Press)
		_realTimePressTime = now;
	_state = state;
	OnSetState.Raise(_action, state, static_cast<float>(now - _realTimePressTime));
}

void InputActionState::Press(float holdDelay)
{
	if (_isLetGo)
		return;
	const double now = Now();
	if (_state != ButtonState::Press && _state != ButtonState::Hold)
	{
		_pressTime = now;
		SetState(ButtonState::Press);
		return;
	}
	// With a delay of 0.4, a press at 10.0 gives the first hold after 10.4 and the second in the
	// next frame. That one sets the time back by only 0.2, so further holds come about 0.2 seconds
	// apart.
	if (now <= _pressTime + holdDelay)
		return;
	// The first hold leaves the time of the press, so that the second comes with the next frame.
	if (_state == ButtonState::Hold)
		_pressTime = now - 0.5 * holdDelay;
	SetState(ButtonState::Hold);
}

void InputActionState::Release()
{
	_isLetGo = false;
	if (_state == ButtonState::None || _state == ButtonState::Release)
		return;
	if (_state == ButtonState::Press)
		SetState(ButtonState::Tap);
	SetState(ButtonState::Release);
}

void InputActionState::LetGo()
{
	if (_state != ButtonState::Press && _state != ButtonState::Hold)
		return;
	// `Release` clears the flag, so it must run before the flag is set.
	Release();
	_isLetGo = true;
}

InputActionState& InputStates::GetActionState(std::string_view action)
{
	for (const auto& input : _inputs)
		if (input->Action() == action)
			return *input;

	InputActionState& added = *_inputs.emplace_back(std::make_unique<InputActionState>(std::string(action)));
	_changes.push_back(added.OnSetState.Subscribe([this](std::string_view changed, ButtonState state, float duration) {
		OnSetState.Raise(changed, state, duration);
	}));
	return added;
}

void InputStates::SetActive(bool isActive)
{
	if (isActive)
		return;
	// A listener may ask for a new action during the reset, and the growing vector would
	// invalidate the iterators of a range loop.
	for (std::size_t i = 0; i < _inputs.size(); ++i)
		_inputs[i]->Reset();
}

} // namespace rooftop
