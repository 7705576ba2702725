#pragma once

#include "base/maths/Vector3.h"
#include "engine/canvas/LayoutGroup.h"

namespace rooftop {

class Camera;
class Canvas;
class Rectangle;

class UiUtility
{
public:
	// In pixels of the screen as it was when a run asked for the first time.
	static Vector2 ScreenCenter();

	// Half of the rectangle's size to the right of its pivot and above it.
	static Vector3 GetCenterPosition(const Rectangle& rectangle);

	// At once, whatever has changed in the group.
	static void RefreshLayoutGroup(LayoutGroup& group) { group.Rebuild(); }

	// What lies on the canvas over a point of the world. Its z is 1 in front of the camera and -1 behind it.
	// Without a canvas or a camera it is a place outside the screen.
	static Vector3 WorldToUISpace(const Canvas* canvas, const Camera* camera, const Vector3& position);
};

} // namespace rooftop
