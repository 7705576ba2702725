#pragma once

#include "base/maths/Vector2.h"

namespace rooftop {

class Camera;
struct Vector3;

class CameraUtility
{
public:
	// Whether a point of the world lies within the screen; one behind the camera may do so too.
	static bool InCameraView(const Camera& camera, const Vector3& worldPosition);

	// Where a stick leads on the ground: the camera's forward, turned by the stick's angle from straight up. It is as
	// long as that forward; a stick at rest gives zero.
	static Vector2 ConvertToCameraDirection(Vector2 direction, Vector2 cameraForward);
};

} // namespace rooftop
