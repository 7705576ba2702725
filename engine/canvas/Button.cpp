/*
 * Runs a click in a fixed order: BeforeClick, the authored calls, then the listeners.
 */
#include "engine/canvas/Button.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/EventSystem.h"

namespace rooftop {

DESCRIBE_DERIVED(PointerEvents, Component)
DESCRIBE_DERIVED(Button, PointerEvents, IsInteractable, Calls)

void PointerEvents::WhenDisabled() { EventSystem::Current().TakeClickFrom(*this); }

void Button::WhenCreated() { _click = OnClick.Subscribe([this] { Click(); }); }

void Button::Click()
{
	if (!Answers())
		return;
	BeforeClick.Raise();
	for (const AuthoredCall& call : Calls)
		call.Run();
	_clicked.Raise();
}

// Checked once at the start of a click, so a call that disables the button doesn't keep the
// listeners from being told.
bool Button::Answers() const { return IsInteractable && IsRunning() && CanvasGroup::IsInteractableAt(Object()); }

} // namespace rooftop
