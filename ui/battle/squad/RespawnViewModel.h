#pragma once

#include "ui/core/PopupViewModelBase.h"
#include "ui/widgets/ProcessingButtonViewModel.h"

namespace rooftop {

// What the first button of the window offers.
enum class RespawnButtonOption
{
	Restart = 0,
	SelectAliveCharacter = 1,
	Continue = 2,
	LeaveArena = 3,
};
ENUM(RespawnButtonOption, Restart, SelectAliveCharacter, Continue, LeaveArena)

// The window that opens when the hero is dead.
struct RespawnViewModel : PopupViewModelBase
{
	Property<RespawnButtonOption> OptionButtonType;
	ProcessingButtonViewModel WatchAdButton; // revives the hero
	ActionCommand Retry;

	SHOWN_WITH(PopupViewModelBase, OptionButtonType)
};

} // namespace rooftop
