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

	// Stops the content, which otherwise goes on for a while after the finger has left it.
	void StopMovement() { _speed = {}; }

	// Tells the content's position, at the end of a frame in which anything moved it.
	Event<Vector2> OnValueChanged;

	bool TakesSlide(Vector2 way) const override;
	void WhenCreated() override;
	void WhenEnabled() override;
	void WhenDisabled() override { Release(); }
	void LateUpdate() override;

	DESCRIBED(ScrollView)

protected:
	// If this answers false, nothing moves until all fingers have left it. `EndDrag` is called after every drag.
	virtual bool BeginDrag() { return true; }
	virtual void EndDrag() {}

	// Without ends the player may drag the content on and on.
	virtual bool HasEnds() const { return true; }

	bool IsHeld() const { return _fingers > 0; }
	bool IsMoving() const;

	// Whether it was dragged since it was last taken hold of.
	bool WasDragged() const { return _wasDragged; }

private:
	void Follow(const Pointer& pointer);
	void Release();
	void Drag(Vector2 distance);

	Vector2 _speed;   // units a second, of real time
	int _fingers = 0; // that hold it; a drag ends with the last one
	bool _wasDragged = false;
	bool _isRefused = false;
	Vector2 _toldPosition;
	Subscription _listeners[3];
};

} // namespace rooftop
