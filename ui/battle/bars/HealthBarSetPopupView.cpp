#include "ui/battle/bars/HealthBarSetPopupView.h"

#include "ui/battle/vignettes/BlinkScreenEffect.h"

namespace rooftop {

DESCRIBE_DERIVED(HealthBarSetPopupView, ViewBase, DangerousEffect, Units, EliteUnits)

// The last blink ends by itself.
void HealthBarSetPopupView::SetIsDanger(bool isDanger)
{
	DangerousEffect->Settings.Loop = isDanger;
	if (isDanger)
		DangerousEffect->Blink();
}

} // namespace rooftop
