/*
 * Turns the pointer events of its own object into a direction: OnDown brings the base to the
 * finger, OnDrag measures from the base to the finger, and OnUp sends the base back. The direction
 * and the handle's place are set together in Point, so what is read agrees with what is shown.
 */
#include "engine/canvas/Joystick.h"

#include "engine/canvas/Rectangle.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(Joystick, PointerEvents, IsListening, DeadZone, Base, Handle, RestPosition)

void Joystick::SetRestPosition(Vector2 position)
{
	RestPosition = position;
	Release();
}

void Joystick::SetListening(bool isListening)
{
	IsListening = isListening;
	if (isListening && !_isHeld)
		Release();
}

void Joystick::WhenCreated()
{
	_listeners[0] = OnDown.Subscribe([this](const Pointer& pointer) { Hold(pointer); });
	_listeners[1] = OnDrag.Subscribe([this](const Pointer& pointer) { Follow(pointer); });
	_listeners[2] = OnUp.Subscribe([this] { Release(); });
}

void Joystick::Hold(const Pointer& pointer)
{
	if (!IsListening)
		return;
	_isHeld = true;
	Base->Object().SetPosition({pointer.Position.x, pointer.Position.y, Base->Object().Position().z});
	Point({});
}

void Joystick::Follow(const Pointer& pointer)
{
	if (!_isHeld)
		return Hold(pointer);
	float radius = Base->Size().x / 2;
	if (!IsListening || radius <= 0)
		return;
	Vector2 direction = Base->FromScreen(pointer.Position) / radius;
	float length = direction.Length();
	// With a radius of 80, a finger 40 away gives length 0.5, one 160 away is cut from 2 to 1, and
	// one 4 away falls into the default dead zone.
	Point(length <= DeadZone ? Vector2() : direction / std::max(length, 1.0f));
}

void Joystick::Release()
{
	_isHeld = false;
	if (IsListening)
		Point({});
	Base->SetPosition(RestPosition);
}

void Joystick::Point(Vector2 direction)
{
	_direction = direction;
	Handle->SetPosition(direction * (Base->Size().x / 2));
}

} // namespace rooftop
