#include "engine/canvas/Joystick.h"

#include "engine/canvas/Rectangle.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(Joystick, PointerEvents, IsListening, DeadZone, Base, Handle, RestPosition)

void Joystick::SetRestPosition(Vector2 position)
{
	RestPosition = position;
	Base->SetPosition(position);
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
	_isHeld = true;
	if (!IsListening)
		return;
	Base->Object().SetPosition({pointer.Position.x, pointer.Position.y, Base->Object().Position().z});
	Follow(pointer);
}

void Joystick::Follow(const Pointer& pointer)
{
	float radius = Base->Size().x / 2;
	if (!IsListening || radius <= 0)
		return;
	Vector2 direction = Base->FromScreen(pointer.Position) / radius;
	float length = direction.Length();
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
