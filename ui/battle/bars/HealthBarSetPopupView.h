#pragma once

#include "ui/battle/bars/EliteEnemyHealthBarView.h"
#include "ui/battle/bars/HealthBarSetPopupViewModel.h"
#include "ui/battle/bars/HealthBarView.h"
#include "ui/core/ViewList.h"

namespace rooftop {

class BlinkScreenEffect;

// The bars over heads, the panels of strong enemies, and a red blink while the hero is in danger.
class HealthBarSetPopupView : public View<HealthBarSetPopupView, HealthBarSetPopupViewModel>
{
public:
	Ref<BlinkScreenEffect> DangerousEffect;
	ViewList<HealthBarView> Units;
	ViewList<EliteEnemyHealthBarView> EliteUnits;

	void SetIsDanger(bool isDanger);

	DESCRIBED(HealthBarSetPopupView)
};

} // namespace rooftop
