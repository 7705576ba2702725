/*
 * Adds nothing: its type alone makes CombatMessageView::Make choose the miss view.
 */
#pragma once

#include "ui/battle/messages/CombatMessageViewModel.h"

namespace rooftop {

struct MissCombatMessageViewModel : CombatMessageViewModel
{
};

} // namespace rooftop
