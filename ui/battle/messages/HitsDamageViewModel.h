#pragma once

#include "ui/core/ComponentViewModelBase.h"

namespace rooftop {

// Counts the hits of a strike that jumps from enemy to enemy.
struct HitsDamageViewModel : ComponentViewModelBase
{
	Property<float> DamageMultiplier;
	Property<int> MaxItemsCount;
	Property<int> CurrentItemIndex; // 0 for the first
	Property<bool> CanShow;         // until this is set, the other values do nothing

	SHOWN_WITH(ComponentViewModelBase, DamageMultiplier, MaxItemsCount, CurrentItemIndex)
};

} // namespace rooftop
