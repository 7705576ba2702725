#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// Asks the player to install a newer version of the game.
struct ForceUpdateViewModel : PopupViewModelBase
{
	Property<bool> HasCloseButton;
	ActionCommand Close;
	ActionCommand UpdateClick;

	SHOWN_WITH(PopupViewModelBase, HasCloseButton)
};

} // namespace rooftop
