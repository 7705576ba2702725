#include "ui/battle/bars/HealthBarSetPopupView.h"

#include "ui/battle/vignettes/BlinkScreenEffect.h"

namespace rooftop {

DESCRIBE_DERIVED(HealthBarSetPopupView, ViewBase, DangerousEffect, Units, EliteUnits)

// When the danger is over, the last blink ends by itself.
void HealthBarSetPopupView::SetIsDanger(bool isDanger)
{
	DangerousEffect->Settings.Loop = isDanger;
	if (isDanger)
		DangerousEffect->Blink();
}

} // namespace rooftop
