#pragma once

#include "base/maths/Vector2.h"
#include "engine/canvas/PointerEvents.h"

namespace rooftop {

// The area on which a finger turns the camera.
class RotationJoystick : public PointerEvents
{
public:
	// What a finger that crosses the whole screen from left to right turns; the same way up turns less.
	float SensitivityX = 100;
	float SensitivityY = 30;
	bool InverseY = false;

	// Since it was last taken.
	Vector2 TakeRotation() { return std::exchange(_rotation, {}); }

	bool IsDrag() const { return _isDragged; }

	void WhenCreated() override;

	DESCRIBED(RotationJoystick)

private:
	void Turn(Vector2 moved);
	void SetDragged(bool isDragged);

	Vector2 _rotation;
	bool _isDragged = false;
	Subscription _listeners[3];
};

} // namespace rooftop
