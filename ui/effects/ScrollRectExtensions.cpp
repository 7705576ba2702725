/*
 * Computes the content position that brings a target into place, and tweens the scroll view there.
 */
#include "ui/effects/ScrollRectExtensions.h"

#include "base/Errors.h"
#include "engine/canvas/Rectangle.h"
#include "engine/canvas/ScrollView.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

Vector2 ScrollRectExtensions::GetScrollPositionTo(const ScrollView& scroll, const Rectangle& target)
{
	const Rectangle* view = scroll.Object().Find<Rectangle>();
	if (!view)
		throw InvalidOperationException(scroll.Object().Path() + " has no Rectangle.");
	// Both points are in the view's space. With the content at y 100 and the target at -300 the
	// result is 400: the content moves up by 300, which takes the target to 0.
	return scroll.Content->ToOther({}, *view) - target.ToOther({}, *view);
}

Tween ScrollRectExtensions::ScrollPositionTo(ScrollView& scroll, const Rectangle& target)
{
	Vector2 position = GetScrollPositionTo(scroll, target);
	return Tween::To(scroll, &ScrollView::Position, &ScrollView::SetPosition, position, 0.5f).SetUnscaled();
}

} // namespace rooftop
