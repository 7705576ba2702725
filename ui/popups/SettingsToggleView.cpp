/*
 * Draws a switch in one of two looks and passes touches on to the view model as clicks. A touch
 * doesn't change the look by itself; only SetIsEnable does.
 */
#include "ui/popups/SettingsToggleView.h"

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE(ToggleState, LocalPosition, Color, Sprite)
DESCRIBE_DERIVED(SettingsToggleView, ViewBase, (Triggers, Optional), ToggleIcon, OnState, OffState,
	OnStateLabel, OffStateLabel)

void SettingsToggleView::WhenCreated()
{
	if (!Triggers)
		return;
	// Subscribed once on creation and not at each binding, so the view model is looked up anew at
	// every touch.
	_touch = Triggers->OnDown.Subscribe([this](const Pointer&) {
		if (ViewModel()) // some only hold a place and are never bound
			ViewModel()->Click.Execute();
	});
}

void SettingsToggleView::SetIsEnable(bool isEnabled)
{
	const ToggleState& current = isEnabled ? OnState : OffState;
	const ToggleState& other = isEnabled ? OffState : OnState;
	ToggleIcon->Sprite = current.Sprite;
	ToggleIcon->Object().SetLocalPosition(current.LocalPosition);
	// The label of the state in force takes OnState's color and the other label takes OffState's,
	// so the colors change places with the switch.
	OnStateLabel->Color = current.Color;
	OffStateLabel->Color = other.Color;
}

} // namespace rooftop
