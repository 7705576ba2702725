/*
 * Declares the view of the combat messages, which holds a list of child views in `Items`.
 */
#pragma once

#include "ui/battle/CombatMessageView.h"
#include "ui/battle/CombatMessagesViewModel.h"
#include "ui/core/ViewList.h"

namespace rooftop {

class CombatMessagesView : public View<CombatMessagesView, CombatMessagesViewModel>
{
public:
	ViewList<CombatMessageView> Items;

	DESCRIBED(CombatMessagesView)
};

} // namespace rooftop
