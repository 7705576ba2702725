#pragma once

#include "base/maths/Rect.h"
#include "base/maths/Vector2.h"
#include "engine/scene/Component.h"

namespace rooftop {

// Where something of the canvas stands within the rectangle around it, and how large it is there. Points count from
// its pivot, x to the right and y up, in units of the canvas.
//
// The object's own position belongs to the rectangle: it is worked out from these values when the rectangle is first
// asked or becomes active, and moves with the rectangle around it from then on.
class Rectangle : public Component
{
public:
	// Authored, later changed by the functions below. The anchors are parts of the outer rectangle, (0, 0) its lower
	// left corner and (1, 1) its upper right one; where they differ, the size is added to the space between them.
	Vector2 AnchorMin = {0.5f, 0.5f};
	Vector2 AnchorMax = {0.5f, 0.5f};
	Vector2 Pivot = {0.5f, 0.5f};
	Vector2 AnchoredPosition; // of the pivot, from its place between the anchors
	Vector2 SizeDelta = {100, 100};

	void SetAnchors(Vector2 min, Vector2 max);
	void SetSizeDelta(Vector2 size);

	// Of this width or height, whatever the anchors are.
	void SetWidth(float width) { SetSizeDelta({SizeDelta.x + width - Size().x, SizeDelta.y}); }
	void SetHeight(float height) { SetSizeDelta({SizeDelta.x, SizeDelta.y + height - Size().y}); }

	// Where its pivot is now, also when a tween or a parent moved the object.
	Vector2 Position() const;
	void SetPosition(Vector2 anchoredPosition);

	// Below another object, at the place and in the size that its authored values give it there.
	void MoveInto(SceneObject& parent);

	Vector2 Size() const;

	// Its corners as it sees them itself.
	Rect Area() const;

	// From its own points to those of another rectangle or of its canvas, and back.
	Vector2 ToOther(Vector2 point, const Rectangle& other) const;

	// That of its parent; null for a canvas.
	Rectangle* Outer() const;

	void WhenCreated() override { Settle(); }

	DESCRIBED(Rectangle)

private:
	friend class Canvas;

	Vector2 SizeWithin(Vector2 outer) const;
	Vector2 AnchorPointWithin(Vector2 outer, Vector2 outerPivot) const;
	Vector2 AnchorPoint() const;
	void Settle() const;
	void ResizeInner(Vector2 before, Vector2 after) const;

	Vector2 _canvasSize;              // of a canvas, which has nothing around it
	mutable bool _isSettled = false;  // its object has its first position
};

} // namespace rooftop
