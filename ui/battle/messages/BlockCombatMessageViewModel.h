/*
 * Adds nothing: its type alone makes CombatMessageView::Make choose the block view.
 */
#pragma once

#include "ui/battle/messages/CombatMessageViewModel.h"

namespace rooftop {

struct BlockCombatMessageViewModel : CombatMessageViewModel
{
};

} // namespace rooftop
