/*
 * Converts rectangles and points of the world to screen pixels.
 */
#include "studio/canvas/UiUtility.h"

#include "base/Context.h"
#include "engine/cameras/Camera.h"
#include "engine/canvas/Rectangle.h"
#include "engine/rendering/Screen.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

namespace {

// Held by the Context, so the size is read once, when the record is made. A screen of 1920 by 1080
// gives (960, 540).
struct Center
{
	Vector2 Pixels = Vector2(Screen::Current().Width, Screen::Current().Height) / 2;
};

} // namespace

Vector2 UiUtility::ScreenCenter() { return Context::Current().Get<Center>().Pixels; }

Vector3 UiUtility::GetCenterPosition(const Rectangle& rectangle)
{
	const Vector2 center = rectangle.ToScreen(rectangle.SizeDelta / 2);
	return {center.x, center.y, rectangle.Object().Position().z};
}

Vector3 UiUtility::WorldToUISpace(const Canvas* canvas, const Camera* camera, const Vector3& position)
{
	if (!canvas || !camera)
		return {1500, 2000, 0};
	const Vector3 pixel = camera->WorldToScreen(position);
	// Only the sign of the depth is kept; a depth of exactly 0 counts as behind the camera.
	return {pixel.x, pixel.y, pixel.z > 0 ? 1.0f : -1.0f};
}

} // namespace rooftop
