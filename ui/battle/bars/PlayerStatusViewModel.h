#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// Shows testers what the game thinks that the player does.
struct PlayerStatusViewModel : PopupViewModelBase
{
	Property<bool> FreePlayStatus;
	Property<bool> InBattleStatus;
	Property<bool> InactiveStatus;

	SHOWN_WITH(PopupViewModelBase, FreePlayStatus, InBattleStatus, InactiveStatus)
};

} // namespace rooftop
