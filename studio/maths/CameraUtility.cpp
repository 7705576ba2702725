/*
 * Tests a world point against the screen's pixel rectangle, and turns a stick's direction into one
 * relative to the camera.
 */
#include "studio/maths/CameraUtility.h"

#include "base/maths/Quaternion.h"
#include "base/maths/Rect.h"
#include "engine/cameras/Camera.h"
#include "engine/rendering/Screen.h"

namespace rooftop {

bool CameraUtility::InCameraView(const Camera& camera, const Vector3& worldPosition)
{
	const Screen& screen = Screen::Current();
	const Rect whole{0, 0, static_cast<float>(screen.Width), static_cast<float>(screen.Height)};
	const Vector3 pixel = camera.WorldToScreen(worldPosition);
	return whole.Contains({pixel.x, pixel.y});
}

Vector2 CameraUtility::ConvertToCameraDirection(Vector2 direction, Vector2 cameraForward)
{
	if (direction == Vector2::Zero)
		return Vector2::Zero;
	float angle = Angle(direction, Vector2::Up);
	// The angle doesn't tell left from right, so the sign of x does: a stick at (1, 0) is 90
	// degrees from up and turns the forward by -90.
	Quaternion turn = Quaternion::FromAxis(Vector3::Forward, direction.x < 0 ? angle : -angle);
	Vector3 turned = turn * Vector3{cameraForward.x, cameraForward.y, 0};
	return {turned.x, turned.y};
}

} // namespace rooftop
