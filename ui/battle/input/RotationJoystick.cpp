#include "ui/battle/input/RotationJoystick.h"

#include "engine/rendering/Screen.h"

namespace rooftop {

DESCRIBE_DERIVED(RotationJoystick, PointerEvents, SensitivityX, SensitivityY, InverseY)

void RotationJoystick::WhenCreated()
{
	_listeners[0] = OnDown.Subscribe([this] { SetDragged(true); });
	_listeners[1] = OnDrag.Subscribe([this](const Pointer& pointer) { Turn(pointer.Moved); });
	_listeners[2] = OnUp.Subscribe([this] { SetDragged(false); });
}

void RotationJoystick::SetDragged(bool isDragged)
{
	_isDragged = isDragged;
	_rotation = {};
}

void RotationJoystick::Turn(Vector2 moved)
{
	if (!_isDragged)
		return SetDragged(true); // it was let go of for a finger that stays
	const Vector2 part = moved / static_cast<float>(Screen::Current().Width); // the same unit for both ways
	_rotation += {part.x * SensitivityX, part.y * (InverseY ? -SensitivityY : SensitivityY)};
}

} // namespace rooftop
