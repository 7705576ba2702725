#pragma once

#include "ui/core/View.h"
#include "ui/core/ViewList.h"
#include "ui/heroes/CharacterSelectButtonView.h"

namespace rooftop {

// The heroes whom the player has or can get.
class CharacterSelectView : public View<CharacterSelectView, CharacterSelectViewModel>
{
public:
	ViewList<CharacterSelectButtonView> Characters;
	Ref<SceneObject> LockedCharacterSlotButton;     // says that more heroes are to come

	void SetLockedCharacterSlotButtonAsLastSibling();

	void WhenEnabled() override;

	DESCRIBED(CharacterSelectView)
};

} // namespace rooftop
