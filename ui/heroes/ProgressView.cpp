/*
 * Shows progress as a filled image and, if there is a label, as text: 1 of 4 fills a quarter and
 * reads "1 / 4". With a target of 0 or less there is nothing to divide by, so the fill stays as it
 * was and the label is blanked.
 */
#include "ui/heroes/ProgressView.h"

#include "base/text/Format.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"

namespace rooftop {

DESCRIBE_DERIVED(ProgressView, ViewBase, ProgressImage, (Label, Optional))

void ProgressView::Refresh()
{
	const int current = ViewModel()->CurrentValue.Value();
	const int target = ViewModel()->TargetValue.Value();
	if (target > 0)
		ProgressImage->FillAmount = static_cast<float>(current) / static_cast<float>(target);
	if (Label)
		Label->Text = target > 0 ? Format("{0} / {1}", current, target) : "";
}

} // namespace rooftop
