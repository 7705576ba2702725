#pragma once

#include "ui/battle/messages/CombatMessageViewModel.h"
#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The floating texts of combat.
struct CombatMessagesViewModel : PopupViewModelBase
{
	Collection<std::shared_ptr<CombatMessageViewModel>> Items; // never gets shorter; a text that has gone is used again

	SHOWN_WITH(PopupViewModelBase, Items)
};

} // namespace rooftop
