#pragma once

#include "engine/canvas/PointerEvents.h"

namespace rooftop {

class Rectangle;

// A stick for a thumb, anywhere on its object: its base comes to the finger and goes back when that is lifted. A finger
// that stays then, since the stick was let go of for it or another one was lifted, begins anew where it moves next.
class Joystick : public PointerEvents
{
public:
	bool IsListening = true; // else it keeps the last direction
	float DeadZone = 0.1f;   // part of the base's radius in which the finger gives no direction
	Ref<Rectangle> Base;
	Ref<Rectangle> Handle;   // within the base
	Vector2 RestPosition;    // anchored, of the base

	void SetRestPosition(Vector2 position);

	// When it listens again, it lets go of a finger that was lifted meanwhile.
	void SetListening(bool isListening);

	// No longer than 1; zero while no finger holds it.
	Vector2 Direction() const { return _direction; }

	bool TakesSlide(Vector2) const override { return true; }
	void WhenCreated() override;
	void WhenEnabled() override { Release(); }

	DESCRIBED(Joystick)

private:
	void Hold(const Pointer& pointer);
	void Follow(const Pointer& pointer);
	void Release();
	void Point(Vector2 direction);

	Vector2 _direction;
	bool _isHeld = false; // the base is where a finger took it
	Subscription _listeners[3];
};

} // namespace rooftop
