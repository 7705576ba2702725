#pragma once

#include "base/events/Event.h"
#include "base/maths/Vector2.h"
#include "engine/scene/Component.h"

namespace rooftop {

// A finger on the canvas, or the mouse.
struct Pointer
{
	int Finger = 0;
	Vector2 Position; // pixels from the screen's lower left corner
	Vector2 Moved;    // since the last frame
};

// What the player does with an object. It hears touches that end at its object or below it, unless something
// nearer to them hears them first.
class PointerEvents : public Component
{
public:
	Event<const Pointer&> OnDown;
	Event<const Pointer&> OnUp;    // of a finger that came down here, wherever it is now
	Event<const Pointer&> OnExit;  // the finger left the object, or was lifted from it
	Event<const Pointer&> OnDrag;
	Event<const Pointer&> OnClick; // came down and up here

	// Whether fingers that slide this way are for it. Once a finger slides, the nearest one around it that takes it
	// gets it, and it is lifted without a click from whatever it came down on.
	virtual bool TakesSlide(Vector2) const { return false; }

	// The fingers on it won't click it: it may stand for something else when they are lifted.
	void WhenDisabled() override;

	DESCRIBED(PointerEvents)
};

} // namespace rooftop
