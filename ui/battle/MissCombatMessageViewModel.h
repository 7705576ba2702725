/*
 * Sets miss messages apart by type alone, adding no members.
 */
#pragma once

#include "ui/battle/CombatMessageViewModel.h"

namespace rooftop {

struct MissCombatMessageViewModel : CombatMessageViewModel
{
};

} // namespace rooftop
