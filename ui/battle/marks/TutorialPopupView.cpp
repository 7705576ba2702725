/*
 * Places the tutorial's arrow beside a target and its point on the target's middle. SnapToObject
 * stores the target and places the pointer at once; LateUpdate then follows the target while the
 * pointer is shown. The arrow also vanishes while its target is inactive, and comes back with it.
 */
#include "ui/battle/marks/TutorialPopupView.h"

#include "engine/canvas/Rectangle.h"
#include "engine/flow/Flows.h"
#include "engine/scene/SceneObject.h"
#include "ui/effects/AnimationExtensions.h"

namespace rooftop {

DESCRIBE_DERIVED(TutorialArrowView, ViewBase, Arrow, ArrowImage, Animation)
DESCRIBE_DERIVED(TutorialPointView, ViewBase, Point, Background)
DESCRIBE_DERIVED(TutorialPopupView, ViewBase, ArrowView, PointView)

void TutorialPopupView::OnBind()
{
	BindChild(*ArrowView, ViewModel()->Arrow);
	BindChild(*PointView, ViewModel()->Point);
}

// A point of the target, told in parts of half its size from its middle.
static Vector3 PlaceOn(const Rectangle& target, Vector2 side)
{
	// A side of {0, 1} on an area 200 wide and 100 high, starting at 0, gives {100, 100}; {} gives
	// the middle, {100, 50}.
	const Rect area = target.Area();
	const Vector2 pixels = target.ToScreen(
		{area.x + area.width * (0.5f + side.x / 2), area.y + area.height * (0.5f + side.y / 2)});
	return {pixels.x, pixels.y, target.Object().Position().z};
}

// --- The arrow

void TutorialArrowView::SetIsVisible(bool isVisible)
{
	// The running animation is stopped before the reset, so that it can't move the arrow on
	// afterwards.
	Flows().Stop();
	AnimationExtensions::StopAtStart(*Animation);
	Arrow->SetActive(isVisible);
	_isVisible = isVisible;
	if (isVisible && IsRunning())
		Flows().Start(AnimationExtensions::PlayUnscaled(*Animation, "TutorialArrow"));
}

void TutorialArrowView::SnapToObject(const Ref<SceneObject>& object, TutorialArrowPosition side)
{
	_targetRectTransform = object->Find<Rectangle>();
	_targetArrowPosition = side;
	SetArrowPosition();
}

const Rectangle* TutorialArrowView::FindTarget() const
{
	// Asks the stored flag, not whether Arrow is active, because LateUpdate switches Arrow off
	// while the target is hidden.
	const Rectangle* target = _isVisible && IsRunning() ? _targetRectTransform.Get() : nullptr;
	return target && target->Object().IsActiveInHierarchy() ? target : nullptr;
}

void TutorialArrowView::LateUpdate()
{
	const bool hasTarget = FindTarget();
	Arrow->SetActive(hasTarget);
	if (hasTarget)
		SetArrowPosition();
}

void TutorialArrowView::SetArrowPosition()
{
	struct Side
	{
		float Degrees;
		Vector2 Place;
		bool IsMirrored = false;
	};
	// In the order of the enum, whose value is the index. The four corners stand at the middle of
	// the upper or lower edge, too, and differ only in their angle.
	static constexpr Side Sides[] = {{-90, {0, 1}}, {90, {0, -1}}, {0, {-1, 0}}, {180, {1, 0}, true}, {-45, {0, 1}},
		{-135, {0, 1}, true}, {45, {0, -1}}, {135, {0, -1}, true}};
	const auto index = static_cast<std::size_t>(_targetArrowPosition);
	// A negative value becomes a huge index here, so this check refuses it as well.
	if (!_targetRectTransform || index >= std::size(Sides))
		return;
	const Side& side = Sides[index];
	Arrow->SetLocalRotation(Quaternion::FromEuler({0, 0, side.Degrees}));
	Arrow->SetPosition(PlaceOn(*_targetRectTransform, side.Place));
	// Sides turned by more than 90 degrees are mirrored, which keeps the image from standing on
	// its head.
	ArrowImage->SetLocalScale({-1, side.IsMirrored ? -1.0f : 1.0f, 1});
}

// --- The point

void TutorialPointView::SetIsVisible(bool isVisible)
{
	Point->SetActive(isVisible);
	Background->SetActive(isVisible);
	_isVisible = isVisible;
}

void TutorialPointView::SnapToObject(const Ref<SceneObject>& object)
{
	_targetRectTransform = object->Find<Rectangle>();
	MoveToTarget();
}

void TutorialPointView::LateUpdate()
{
	if (_isVisible)
		MoveToTarget();
}

void TutorialPointView::MoveToTarget()
{
	if (_targetRectTransform)
		Point->SetPosition(PlaceOn(*_targetRectTransform, {}));
}

} // namespace rooftop
