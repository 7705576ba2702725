/*
 * Turns live input into a list of timed changes. Button events come through a subscription, while
 * stick, swipe and touch are compared once a frame in Watch. Both ways end in Record, which stamps
 * the time since Start.
 */
#include "app/testing/snapshots/InputRecorder.h"

#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "game/camera/IRotationInput.h"
#include "game/movement/IInputManager.h"
#include "game/movement/InputStates.h"

namespace rooftop {

void InputRecorder::Start()
{
	// Stop may still append an entry, so the list is cleared only after it.
	Stop();
	_recordedActions.clear();
	_startTime = FrameLoop::Current().Time().Time();
	_buttons = _input.States().OnSetState.Subscribe(
		[this](std::string_view action, ButtonState state, float) { Hear(action, state); });
	_flows.Start(Watch());
}

void InputRecorder::Stop()
{
	_flows.Stop();
	_buttons.End();
	// The first entry is the touch state that Watch writes at the beginning, so only a longer list
	// holds something the player did.
	if (_recordedActions.size() > 1) // what was held last is held until here in the replay, too
		Record(InputActionType::TouchScreen, _rotation.IsScreenTouched.Value());
}

// Looks at the end of each frame, when everybody has taken his input.
Flow<> InputRecorder::Watch()
{
	Vector2 stick, swipe;
	bool isTouched = _rotation.IsScreenTouched.Value();
	Record(InputActionType::TouchScreen, isTouched);
	for (;;)
	{
		co_await AfterLateUpdate();
		// The exchange keeps the new value and compares the old one, so a stick held still for 60
		// frames gives one entry, not 60.
		if (const Vector2 now = _input.Input().Value(); std::exchange(stick, now) != now)
			Record(InputActionType::Stick, now);
		if (const Vector2 now = _rotation.Swipe.Value(); std::exchange(swipe, now) != now)
			Record(InputActionType::Camera, now);
		if (const bool now = _rotation.IsScreenTouched.Value(); std::exchange(isTouched, now) != now)
			Record(InputActionType::TouchScreen, now);
	}
}

void InputRecorder::Hear(std::string_view action, ButtonState state)
{
	if (state == ButtonState::Press)
		Record(InputActionType::ButtonPress, std::string(action));
	else if (state == ButtonState::Release)
		Record(InputActionType::ButtonRelease, std::string(action));
}

void InputRecorder::Record(InputActionType type, RawInputAction::Payload data)
{
	const auto delay = static_cast<float>(FrameLoop::Current().Time().Time() - _startTime);
	_recordedActions.push_back({delay, type, std::move(data)});
}

} // namespace rooftop
