#pragma once

#include "base/ids/LocalizationId.h"
#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The prompts of what the player can do here.
struct InteractionsPopupViewModel : PopupViewModelBase
{
	Property<LocalizationId> InteractionButtonLabel;
	Property<bool> ImageEnabled;         // whether the prompt can't be used now
	NotifyCommand<bool> SetActiveButton;
	NotifyCommand<bool> MoveVertical;    // true: out of the way, false: back
	ActionCommand InteractionClick;

	SHOWN_WITH(PopupViewModelBase, (InteractionButtonLabel, ButtonLabel), (ImageEnabled, UnavailableImage), SetActiveButton,
		MoveVertical)
};

} // namespace rooftop
