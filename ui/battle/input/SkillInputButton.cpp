/*
 * Turns a touch into an OnPress for each Update while it lasts and one OnRelease, whether the
 * finger lifts, slides off or the button is disabled.
 */
#include "ui/battle/input/SkillInputButton.h"

namespace rooftop {

DESCRIBE_DERIVED(SkillInputButton, PointerEvents)

void SkillInputButton::WhenCreated()
{
	_listeners[0] = OnDown.Subscribe([this] { _isPressed = true; });
	_listeners[1] = OnUp.Subscribe([this] { Reset(); });
	_listeners[2] = OnExit.Subscribe([this] { Reset(); });
}

void SkillInputButton::Update()
{
	if (_isPressed)
		OnPress.Raise();
}

void SkillInputButton::Reset()
{
	if (std::exchange(_isPressed, false))
		OnRelease.Raise();
}

} // namespace rooftop
