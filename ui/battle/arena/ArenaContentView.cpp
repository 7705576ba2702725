/*
 * Places the icon of one reward: mirrored, shifted or turned, without moving the view's own
 * rectangle.
 */
#include "ui/battle/arena/ArenaContentView.h"

#include "base/maths/Quaternion.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Rectangle.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(ArenaContentView, ViewBase, ContentIcon, CollectedIndicators)

void ArenaContentView::SetFlip(bool isFlip)
{
	// The scale comes from the view model, not from the icon, so flipping twice does not undo
	// itself: 0.8 gives -0.8 each time. `IconScale` has to be set beforehand.
	const Vector2 scale = ViewModel()->IconScale;
	ContentIcon->Object().SetLocalScale({isFlip ? -scale.x : scale.x, scale.y, 1});
}

void ArenaContentView::SetIconOffset(Vector2 offset) { ContentIcon->Area().SetPosition(offset); }

void ArenaContentView::SetZRotationAngle(float degrees)
{
	ContentIcon->Object().SetRotation(Quaternion::FromEuler({0, 0, degrees}));
}

} // namespace rooftop
