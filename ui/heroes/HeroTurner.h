#pragma once

#include "engine/canvas/PointerEvents.h"

namespace rooftop {

// An area of a window across which the player drags to turn the hero who stands behind it.
class HeroTurner : public PointerEvents
{
public:
	float RotationSensitivity = 0.3f;

	// Tells the turn: against the finger's movement, and by the whole length of its way.
	Event<float> OnTurn;

	bool TakesSlide(Vector2) const override { return true; }
	void WhenCreated() override;

	DESCRIBED(HeroTurner)

private:
	Subscription _drag;
};

} // namespace rooftop
