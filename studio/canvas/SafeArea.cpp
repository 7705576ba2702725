/*
 * Turns the screen's safe area into anchors for a rectangle, at creation and again whenever the
 * orientation differs from the one last seen. The derived classes choose the rectangle and the
 * axes, and both use the static Fit for the sums.
 */
#include "studio/canvas/SafeArea.h"

#include "engine/canvas/Rectangle.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_INTERFACE(SafeArea)
DESCRIBE_DERIVED(CanvasSafeArea, SafeArea, SafeAreaTransform)
DESCRIBE_DERIVED(RectTransformSafeArea, SafeArea, SafeAreaAxis)

void SafeArea::WhenCreated()
{
	_lastOrientation = Screen::Current().Orientation;
	Fit();
}

void SafeArea::Update()
{
	if (_lastOrientation != Screen::Current().Orientation)
		WhenCreated();
}

void SafeArea::Fit(Rectangle& rectangle, Vector2 axis)
{
	const Screen& screen = Screen::Current();
	const auto width = static_cast<float>(screen.Width);
	const auto height = static_cast<float>(screen.Height);
	const Rect safe = screen.SafeArea();
	// Anchors are shares of the screen. With a width of 2000 and a safe area from 100 to 1900, an
	// axis of 1 gives 0.05 and 0.95, and an axis of 0 gives 0 and 1.
	const Vector2 min = {safe.x / width * axis.x, safe.y / height * axis.y};
	const Vector2 max = {Mix(1, (safe.x + safe.width) / width, axis.x),
		Mix(1, (safe.y + safe.height) / height, axis.y)};
	rectangle.SetAnchors(min, max);
}

void CanvasSafeArea::Fit() const
{
	if (SafeAreaTransform)
		SafeArea::Fit(*SafeAreaTransform, Vector2::One);
}

void RectTransformSafeArea::Fit() const
{
	if (Rectangle* own = Object().Find<Rectangle>())
		SafeArea::Fit(*own, SafeAreaAxis);
}

} // namespace rooftop
