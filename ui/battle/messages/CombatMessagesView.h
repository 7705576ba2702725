/*
 * Holds the views of the floating texts, in a list named like the view model's collection.
 */
#pragma once

#include "ui/battle/messages/CombatMessageView.h"
#include "ui/battle/messages/CombatMessagesViewModel.h"
#include "ui/core/ViewList.h"

namespace rooftop {

class CombatMessagesView : public View<CombatMessagesView, CombatMessagesViewModel>
{
public:
	ViewList<CombatMessageView> Items;

	DESCRIBED(CombatMessagesView)
};

} // namespace rooftop
