#pragma once

#include "base/maths/Rect.h"
#include "base/maths/Vector2.h"
#include "engine/scene/Component.h"

namespace rooftop {

// Where something of the canvas stands within the rectangle around it, and how large it is there. Points
// count from its pivot, x to the right and y up, in units of the canvas.
//
// The object's own position belongs to the rectangle: it is worked out from these values when the rectangle
// is first asked or becomes active, and moves with the rectangle around it from then on. In the world, which
// the whole canvas stands in, a unit is a pixel of the screen and (0, 0) its lower left corner.
class Rectangle : public Component
{
public:
	// Authored, later changed by the functions below. The anchors are parts of the outer rectangle, (0, 0)
	// its lower left corner and (1, 1) its upper right one; where they differ, the size is added to the space
	// between them.
	Vector2 AnchorMin = {0.5f, 0.5f};
	Vector2 AnchorMax = {0.5f, 0.5f};
	Vector2 Pivot = {0.5f, 0.5f};
	Vector2 AnchoredPosition; // of the pivot, from its place between the anchors
	Vector2 SizeDelta = {100, 100};

	// Position and size stay the same distances from the new anchors or pivot.
	void SetAnchors(Vector2 min, Vector2 max);
	void SetPivot(Vector2 pivot);
	void SetSizeDelta(Vector2 size);

	// Gives it this width or height, whatever the anchors are.
	void SetWidth(float width) { SetSizeDelta({SizeDelta.x + width - Size().x, SizeDelta.y}); }
	void SetHeight(float height) { SetSizeDelta({SizeDelta.x, SizeDelta.y + height - Size().y}); }

	// Where its pivot is now, also when a tween or a parent moved the object.
	Vector2 Position() const;
	void SetPosition(Vector2 anchoredPosition);

	Vector2 Size() const;

	// Its area in its own points.
	Rect Area() const;

	// Where one of its own points lies in another rectangle.
	Vector2 ToOther(Vector2 point, const Rectangle& other) const;

	// Convert between its own points and the pixels of the screen.
	Vector2 FromScreen(Vector2 pixels) const;
	Vector2 ToScreen(Vector2 point) const;

	// The rectangle of its parent; null for a canvas that stands on no other one.
	Rectangle* Outer() const;

	void WhenCreated() override { Settle(); }
	void WhenMoved(Placing placing) override;

	DESCRIBED(Rectangle)

private:
	void Settle() const;
	void Follow();
	void FollowSize();
	void MoveInner() const;
	Vector2 FindAnchorPoint() const;
	Vector2 FindSize() const;

	// The values from when the object was last put in place.
	mutable bool _isSettled = false;
	mutable Vector2 _anchorPoint; // where the position counts from, as the outer rectangle sees it
	mutable Vector2 _size;
};

} // namespace rooftop
