/*
 * Writes an amount through the view's format into its label, and on binding hands the view's
 * object to the view model as its place.
 */
#include "ui/widgets/ResourceView.h"

#include "base/text/Format.h"
#include "engine/canvas/Label.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(ResourceView, ViewBase, AmountTextFormat, Icon, AmountLabel)

void ResourceView::SetAmount(int amount) { AmountLabel->Text = Format(AmountTextFormat, amount); }

void ResourceView::OnBind() { ViewModel()->ViewTransform.Set(Object()); }

} // namespace rooftop
