#include "studio/maths/CameraUtility.h"

#include "base/maths/Quaternion.h"

namespace rooftop {

Vector2 CameraUtility::ConvertToCameraDirection(Vector2 direction, Vector2 cameraForward)
{
	if (direction == Vector2::Zero)
		return Vector2::Zero;
	float angle = Angle(direction, Vector2::Up);
	Quaternion turn = Quaternion::FromAxis(Vector3::Forward, direction.x < 0 ? angle : -angle);
	Vector3 turned = turn * Vector3{cameraForward.x, cameraForward.y, 0};
	return {turned.x, turned.y};
}

} // namespace rooftop
