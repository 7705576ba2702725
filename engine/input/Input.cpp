/*
 * Collects changes of keys, mouse and touches in a pending state and publishes them in the Input
 * phase. Readers see the same state until the next one, so physics steps, which come earlier in a
 * frame, still see that of the frame before.
 */
#include "engine/input/Input.h"

#include "base/Context.h"
#include "engine/frame/FrameLoop.h"

namespace rooftop {

static auto IsOf(int finger)
{
	return [finger](const Touch& touch) { return touch.Finger == finger; };
}

Input& Input::Current() { return Context::Current().Get<Input>(); }

Input::Input()
{
	// The loop keeps this step for good, so the object must live as long as frames run.
	FrameLoop::Current().Add(FramePhase::Input, [this] { BeginFrame(); });
}

void Input::BeginFrame()
{
	_now = _next;
	// Held keys carry over; presses, releases and mouse movement start from nothing, so each is
	// seen for one frame.
	_next = {.Held = _now.Held};
	_touches = _nextTouches;
	// These fingers are in the list just published and leave only the pending one, so the next
	// frame no longer shows them.
	for (int finger : _liftedUnseen)
		std::erase_if(_nextTouches, IsOf(finger));
	_liftedUnseen.clear();
}

void Input::Press(Key key)
{
	_next.Held.set(Place(key));
	_next.Pressed.set(Place(key));
}

void Input::Release(Key key)
{
	_next.Held.reset(Place(key));
	_next.Released.set(Place(key));
}

void Input::Touch(int finger, Vector2 position)
{
	// The finger is down again, so its earlier lift must not remove it.
	std::erase(_liftedUnseen, finger);
	for (rooftop::Touch& touch : _nextTouches)
		if (touch.Finger == finger)
			return void(touch.Position = position);
	_nextTouches.push_back({finger, position});
}

void Input::Lift(int finger)
{
	// A finger that the current frame already shows can go at once; another must first be
	// published.
	if (std::ranges::any_of(_touches, IsOf(finger)))
		std::erase_if(_nextTouches, IsOf(finger));
	else
		_liftedUnseen.push_back(finger);
}

bool Input::WasPressed(const InputAction& action) const
{
	return std::ranges::any_of(action.Keys, [&](auto& binding) { return WasPressed(binding.Key); });
}

bool Input::WasReleased(const InputAction& action) const
{
	return std::ranges::any_of(action.Keys, [&](auto& binding) { return WasReleased(binding.Key); });
}

Key Input::FindHeldKey(const InputAction& action) const
{
	for (const KeyBinding& binding : action.Keys)
		if (IsHeld(binding.Key))
			return binding.Key;
	return Key::None;
}

Vector2 Input::Direction(const InputAction& action) const
{
	Vector2 direction;
	for (const KeyBinding& binding : action.Keys)
		if (IsHeld(binding.Key))
			direction += binding.Direction;
	// Two keys pulling by (1, 0) and (0, 1) give a length of 1.41, which is cut to 1, while
	// shorter sums stay. The mouse is added afterwards, without a limit.
	if (direction.SquaredLength() > 1)
		direction = direction.Normalized();
	return direction + _now.MouseMove * action.MouseScale;
}

} // namespace rooftop
