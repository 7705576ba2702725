/*
 * Sets damage messages apart by type alone, adding no members.
 */
#pragma once

#include "ui/battle/CombatMessageViewModel.h"

namespace rooftop {

struct DamageCombatMessageViewModel : CombatMessageViewModel
{
};

} // namespace rooftop
