#include "ui/battle/HealthBarSetPopupView.h"

#include "ui/battle/BlinkScreenEffect.h"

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
