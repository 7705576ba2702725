/*
 * Describes the three references of the bar, besides those of `ViewBase`.
 */
#include "ui/battle/cash/ResourcesPopupView.h"

#include "engine/canvas/Button.h"
#include "engine/canvas/Label.h"

namespace rooftop {

DESCRIBE_DERIVED(ResourcesPopupView, ViewBase, ResourceLabel, ResourceIcon, ShopButton)

} // namespace rooftop
