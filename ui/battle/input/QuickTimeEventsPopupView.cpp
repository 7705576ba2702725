/*
 * Describes the popup's list of buttons, besides the fields of `ViewBase`.
 */
#include "ui/battle/input/QuickTimeEventsPopupView.h"

namespace rooftop {

DESCRIBE_DERIVED(QuickTimeEventsPopupView, ViewBase, Buttons)

} // namespace rooftop
