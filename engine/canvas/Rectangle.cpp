/*
 * Works out an object's local position and size from its anchors, pivot and size delta, and keeps
 * both up to date. The first question or change settles the rectangle, which settles those around
 * it too, since it asks for their size. From then on the cached anchor point and size are what
 * later changes are measured against: a setter settles, alters its field, then follows, and a new
 * size is passed on to the settled rectangles inside.
 */
#include "engine/canvas/Rectangle.h"

#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(Rectangle, Component, AnchorMin, AnchorMax, Pivot, AnchoredPosition, SizeDelta)

namespace {

// Compares exactly: a size that is only nearly the same counts as another one.
bool IsSame(Vector2 left, Vector2 right) { return left.x == right.x && left.y == right.y; }

Vector2 Stretch(Vector2 vector, Vector2 scale) { return {vector.x * scale.x, vector.y * scale.y}; }

void Place(SceneObject& object, Vector2 position)
{
	object.SetLocalPosition({position.x, position.y, object.LocalPosition().z});
}

} // namespace

void Rectangle::SetAnchors(Vector2 min, Vector2 max)
{
	// The old anchors have to be settled first, as Follow moves the object by the difference
	// between the old anchor point and the new one.
	Settle();
	AnchorMin = min;
	AnchorMax = max;
	Follow();
}

void Rectangle::SetPivot(Vector2 pivot)
{
	Settle();
	Pivot = pivot;
	Follow();
	// Inner anchor points count from this pivot, but the size doesn't depend on it, so FollowSize
	// wouldn't tell the inner ones.
	MoveInner();
}

void Rectangle::SetSizeDelta(Vector2 size)
{
	Settle();
	SizeDelta = size;
	FollowSize();
}

Vector2 Rectangle::Position() const
{
	Settle();
	const Vector3& local = Object().LocalPosition();
	return Vector2{local.x, local.y} - _anchorPoint;
}

void Rectangle::SetPosition(Vector2 anchoredPosition)
{
	Settle();
	AnchoredPosition = anchoredPosition; // for copies of the object
	Place(Object(), _anchorPoint + anchoredPosition);
}

Vector2 Rectangle::Size() const
{
	Settle();
	return _size;
}

Rect Rectangle::Area() const
{
	Vector2 size = Size();
	return {-Pivot.x * size.x, -Pivot.y * size.y, size.x, size.y};
}

Vector2 Rectangle::ToOther(Vector2 point, const Rectangle& other) const
{
	return other.FromScreen(ToScreen(point));
}

Vector2 Rectangle::FromScreen(Vector2 pixels) const
{
	Settle();
	Vector3 point = Object().World().ToInner(Vector3{pixels.x, pixels.y, Object().Position().z});
	return {point.x, point.y};
}

Vector2 Rectangle::ToScreen(Vector2 point) const
{
	Settle();
	Vector3 pixels = Object().World().ToOuter(Vector3{point.x, point.y, 0});
	return {pixels.x, pixels.y};
}

Rectangle* Rectangle::Outer() const
{
	SceneObject* parent = Object().Parent();
	return parent ? parent->Find<Rectangle>() : nullptr;
}

void Rectangle::WhenMoved(Placing placing)
{
	if (!_isSettled)
		return;
	if (placing == Placing::KeepWorld)
		_anchorPoint = FindAnchorPoint(); // the object is already where it shall be
	// After KeepWorld the anchor point is already the new one, so this brings just the size up to
	// date.
	Follow();
}

void Rectangle::Settle() const
{
	if (_isSettled)
		return;
	// Set before the steps below, so that a call that comes back here meanwhile returns at once.
	_isSettled = true;
	_anchorPoint = FindAnchorPoint();
	_size = FindSize();
	Place(Object(), _anchorPoint + AnchoredPosition);
}

// Keeps the rectangle's distance from its anchors, which may have moved.
void Rectangle::Follow()
{
	Vector2 before = std::exchange(_anchorPoint, FindAnchorPoint());
	if (!IsSame(before, _anchorPoint))
	{
		const Vector3& local = Object().LocalPosition();
		// If the anchor point goes from 0 to 50, an object at 30 lands at 80, still 30 from it.
		Place(Object(), Vector2{local.x, local.y} - before + _anchorPoint);
	}
	FollowSize();
}

void Rectangle::FollowSize()
{
	Vector2 before = std::exchange(_size, FindSize());
	if (!IsSame(before, _size))
		MoveInner();
}

// Inner rectangles that haven't settled yet find their place by themselves.
void Rectangle::MoveInner() const
{
	for (SceneObject& child : Object().Children())
		if (Rectangle* inner = child.Find<Rectangle>(); inner && inner->_isSettled)
			inner->Follow();
}

Vector2 Rectangle::FindAnchorPoint() const
{
	const Rectangle* outer = Outer();
	if (!outer)
		return {};
	// With an outer width of 200 and pivot of 0.5, anchors 0 and 1 and an own pivot of 0.25 give
	// 200 * (0.25 - 0.5) = -50.
	return Stretch(outer->Size(), AnchorMin + Stretch(AnchorMax - AnchorMin, Pivot) - outer->Pivot);
}

Vector2 Rectangle::FindSize() const
{
	const Rectangle* outer = Outer();
	return outer ? Stretch(outer->Size(), AnchorMax - AnchorMin) + SizeDelta : SizeDelta;
}

} // namespace rooftop
