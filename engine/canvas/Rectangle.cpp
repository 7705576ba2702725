#include "engine/canvas/Rectangle.h"

#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(Rectangle, Component, AnchorMin, AnchorMax, Pivot, AnchoredPosition, SizeDelta)

namespace {

// To the bit: what is nearly the same is another size.
bool IsSame(Vector2 left, Vector2 right) { return left.x == right.x && left.y == right.y; }

void Shift(SceneObject& object, Vector2 distance)
{
	const Vector3& local = object.LocalPosition();
	object.SetLocalPosition({local.x + distance.x, local.y + distance.y, local.z});
}

} // namespace

void Rectangle::SetAnchors(Vector2 min, Vector2 max)
{
	Vector2 position = Position();
	Vector2 size = Size();
	AnchorMin = min;
	AnchorMax = max;
	SetPosition(position);
	ResizeInner(size, Size());
}

void Rectangle::SetSizeDelta(Vector2 size)
{
	Settle();
	Vector2 before = Size();
	SizeDelta = size;
	ResizeInner(before, Size());
}

Vector2 Rectangle::Position() const
{
	Settle();
	const Vector3& local = Object().LocalPosition();
	return Vector2{local.x, local.y} - AnchorPoint();
}

void Rectangle::SetPosition(Vector2 anchoredPosition) { Shift(Object(), anchoredPosition - Position()); }

void Rectangle::MoveInto(SceneObject& parent)
{
	Settle();
	Vector2 before = Size();
	Object().SetParent(&parent, Placing::KeepLocal);
	ResizeInner(before, Size());
	SetPosition(AnchoredPosition);
}

Vector2 Rectangle::Size() const
{
	const Rectangle* outer = Outer();
	return outer ? SizeWithin(outer->Size()) : _canvasSize;
}

Rect Rectangle::Area() const
{
	Vector2 size = Size();
	return {-Pivot.x * size.x, -Pivot.y * size.y, size.x, size.y};
}

Vector2 Rectangle::ToOther(Vector2 point, const Rectangle& other) const
{
	Settle();
	other.Settle();
	Vector3 there = other.Object().World().ToInner(Object().World().ToOuter(Vector3{point.x, point.y, 0}));
	return {there.x, there.y};
}

Rectangle* Rectangle::Outer() const
{
	SceneObject* parent = Object().Parent();
	return parent ? parent->Find<Rectangle>() : nullptr;
}

Vector2 Rectangle::SizeWithin(Vector2 outer) const
{
	return {(AnchorMax.x - AnchorMin.x) * outer.x + SizeDelta.x, (AnchorMax.y - AnchorMin.y) * outer.y + SizeDelta.y};
}

// The place between the anchors that the position counts from, as the outer rectangle sees it.
Vector2 Rectangle::AnchorPointWithin(Vector2 outer, Vector2 outerPivot) const
{
	return {outer.x * (AnchorMin.x + (AnchorMax.x - AnchorMin.x) * Pivot.x - outerPivot.x),
		outer.y * (AnchorMin.y + (AnchorMax.y - AnchorMin.y) * Pivot.y - outerPivot.y)};
}

Vector2 Rectangle::AnchorPoint() const
{
	const Rectangle* outer = Outer();
	return outer ? AnchorPointWithin(outer->Size(), outer->Pivot) : Vector2();
}

void Rectangle::Settle() const
{
	if (_isSettled)
		return;
	_isSettled = true;
	if (const Rectangle* outer = Outer())
	{
		outer->Settle();
		Vector2 position = AnchorPoint() + AnchoredPosition;
		Object().SetLocalPosition({position.x, position.y, Object().LocalPosition().z});
	}
}

// What stands inside keeps its distance from its anchors.
void Rectangle::ResizeInner(Vector2 before, Vector2 after) const
{
	if (IsSame(before, after))
		return;
	for (SceneObject& child : Object().Children())
	{
		const Rectangle* inner = child.Find<Rectangle>();
		if (!inner)
			continue;
		if (inner->_isSettled)
			Shift(child, inner->AnchorPointWithin(after, Pivot) - inner->AnchorPointWithin(before, Pivot));
		inner->ResizeInner(inner->SizeWithin(before), inner->SizeWithin(after));
	}
}

} // namespace rooftop
