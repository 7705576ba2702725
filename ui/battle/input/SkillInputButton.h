#pragma once

#include "engine/canvas/PointerEvents.h"

namespace rooftop {

// A button that is held: whoever it belongs to hears of it in every frame, and once when it is let go of.
class SkillInputButton : public PointerEvents
{
public:
	Event<> OnPress;
	Event<> OnRelease;

	bool IsPressed() const { return _isPressed; }

	// Lets go of the button, even if the finger stays on it.
	void Reset();

	void WhenCreated() override;
	void Update() override;
	void WhenDisabled() override { Reset(); }

	DESCRIBED(SkillInputButton)

private:
	bool _isPressed = false;
	Subscription _listeners[3];
};

} // namespace rooftop
