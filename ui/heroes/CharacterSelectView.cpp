/*
 * Keeps the button for locked heroes switched on and moves it behind the heroes on request.
 */
#include "ui/heroes/CharacterSelectView.h"

#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(CharacterSelectView, ViewBase, Characters, LockedCharacterSlotButton)

void CharacterSelectView::SetLockedCharacterSlotButtonAsLastSibling()
{
	// The count is taken at the call; heroes added later don't move the button by themselves.
	LockedCharacterSlotButton->SetSiblingIndex(Characters->ChildCount());
}

void CharacterSelectView::WhenEnabled() { LockedCharacterSlotButton->SetActive(true); }

} // namespace rooftop
