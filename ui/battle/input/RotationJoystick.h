#pragma once

#include "base/maths/Vector2.h"
#include "engine/canvas/PointerEvents.h"

namespace rooftop {

// The area on which a finger turns the camera.
class RotationJoystick : public PointerEvents
{
public:
	// How far a finger turns the camera that crosses the whole screen from left to right. The same way upwards turns it less.
	float SensitivityX = 100;
	float SensitivityY = 30;
	bool InverseY = false;

	// How far the finger has turned the camera since this was last called.
	Vector2 TakeRotation() { return std::exchange(_rotation, {}); }

	bool IsDrag() const { return _isDragged; }

	void WhenCreated() override;
	void WhenEnabled() override { SetDragged(false); }

	DESCRIBED(RotationJoystick)

private:
	void Turn(Vector2 moved);
	void SetDragged(bool isDragged);

	Vector2 _rotation;
	bool _isDragged = false;
	Subscription _listeners[3];
};

} // namespace rooftop
