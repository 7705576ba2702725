/*
 * Adds no fields to CombatMessageViewModel; its type alone sets it apart.
 */
#pragma once

#include "ui/battle/CombatMessageViewModel.h"

namespace rooftop {

struct BlockCombatMessageViewModel : CombatMessageViewModel
{
};

} // namespace rooftop
