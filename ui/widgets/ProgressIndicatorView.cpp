/*
 * Shows a running count as text beside an animation. An increase starts both together, and the
 * text changes to the new number half a second later.
 */
#include "ui/widgets/ProgressIndicatorView.h"

#include "base/text/Format.h"
#include "engine/canvas/Label.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "ui/effects/AnimationExtensions.h"

namespace rooftop {

DESCRIBE_DERIVED(ProgressIndicatorView, ViewPart, Text, Animation)

bool ProgressIndicatorView::IsVisible() const { return Object().IsActiveInHierarchy(); }

void ProgressIndicatorView::SetIsVisible(bool isVisible)
{
	Object().SetActive(isVisible);
	AnimationExtensions::StopAtStart(*Animation);
}

void ProgressIndicatorView::IncreaseProgressIndicator(int totalOpen, int total)
{
	// A count still waiting would otherwise write its older number over the new one.
	Flows().Stop();
	Flows().Start(Count(totalOpen, total));
	Animation->Play();
}

Flow<> ProgressIndicatorView::Count(int totalOpen, int total)
{
	// With 3 of 12 this reads "2/12" first, then "3/12".
	Text->Text = Format("{0}/{1}", totalOpen - 1, total);
	co_await Seconds(0.5);
	Text->Text = Format("{0}/{1}", totalOpen, total);
}

} // namespace rooftop
