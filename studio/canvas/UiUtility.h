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
	// In pixels. The screen's size is the one that it had when this was first called in the run.
	static Vector2 ScreenCenter();

	// The point half of the rectangle's size to the right of its pivot and above it.
	static Vector3 GetCenterPosition(const Rectangle& rectangle);

	// Puts everything in the group in its place at once, whatever has changed.
	static void RefreshLayoutGroup(LayoutGroup& group) { group.Rebuild(); }

	// The place on the canvas that covers a point of the world. Its z is 1 for points in front of the camera and -1 for those
	// behind it. Without a canvas or a camera it is a place outside the screen.
	static Vector3 WorldToUISpace(const Canvas* canvas, const Camera* camera, const Vector3& position);
};

} // namespace rooftop
