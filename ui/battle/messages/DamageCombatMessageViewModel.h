/*
 * Adds nothing: its type leads to the view that writes the number.
 */
#pragma once

#include "ui/battle/messages/CombatMessageViewModel.h"

namespace rooftop {

struct DamageCombatMessageViewModel : CombatMessageViewModel
{
};

} // namespace rooftop
