#pragma once

#include "ui/battle/bars/EliteEnemyHealthBarViewModel.h"
#include "ui/battle/bars/HealthBarViewModel.h"
#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The health bars of the fight.
struct HealthBarSetPopupViewModel : PopupViewModelBase
{
	Property<bool> IsDanger; // the player's health is low
	Collection<std::shared_ptr<HealthBarViewModel>> Units;
	Collection<std::shared_ptr<EliteEnemyHealthBarViewModel>> EliteUnits;

	SHOWN_WITH(PopupViewModelBase, IsDanger, Units, EliteUnits)
};

} // namespace rooftop
