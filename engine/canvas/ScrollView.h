#pragma once

#include "engine/canvas/PointerEvents.h"

namespace rooftop {

class Rectangle;

// A window onto something larger, which the player drags. What stands outside it isn't seen or touched.
class ScrollView : public PointerEvents
{
public:
	Ref<Rectangle> Content;
	bool IsHorizontal = true;
	bool IsVertical = true;

	// Where the content stands. The player drags it no further than to its ends.
	Vector2 Position() const;
	void SetPosition(Vector2 position);

	// The content goes on for a while after the finger has left it.
	void StopMovement() { _speed = {}; }

	// The content's position, at the end of a frame in which anything moved it.
	Event<Vector2> OnValueChanged;

	bool KeepsSlides() const override { return true; }
	void WhenCreated() override;
	void WhenEnabled() override;
	void LateUpdate() override;

	DESCRIBED(ScrollView)

private:
	void Drag(Vector2 distance);

	Vector2 _speed; // units a second, of real time
	bool _isHeld = false;
	Vector2 _toldPosition;
	Subscription _listeners[3];
};

} // namespace rooftop
