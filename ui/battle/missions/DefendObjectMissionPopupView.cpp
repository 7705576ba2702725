/*
 * Shows the progress of a defence in percent and the health as a share of its maximum. Duration,
 * label key and maximum are read when time or health arrives, so they have to be set before.
 */
#include "ui/battle/missions/DefendObjectMissionPopupView.h"

#include "base/text/Format.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/canvas/Slider.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(DefendObjectMissionPopupView, ViewBase, RootPopup, UnitImage, UnitName, ProgressLabel, HealthBar)

void DefendObjectMissionPopupView::SetTimeLeft(float seconds)
{
	const float duration = ViewModel()->Duration.Value();
	// The time counts up: 15 of 60 seconds give 25.
	const float percent = duration > 0 ? seconds / duration * 100 : 0; // nobody has said yet how long it takes
	ProgressLabel->SetParam("Param1", Format("{0:0}", percent));
	ProgressLabel->SetTerm(ViewModel()->ProgressLabelKey.Value());
}

void DefendObjectMissionPopupView::SetHealth(float health)
{
	const float most = ViewModel()->MaxHealth.Value();
	// Without a maximum the bar is full, which also avoids dividing by zero.
	HealthBar->SetValue(most == 0 ? 1 : health / most);
}

void DefendObjectMissionPopupView::EnablePopup(bool isEnabled) { RootPopup->SetActive(isEnabled); }

} // namespace rooftop
