/*
 * Describes the quick time events popup with `Buttons` as its own field.
 */
#include "ui/battle/QuickTimeEventsPopupView.h"

namespace rooftop {

DESCRIBE_DERIVED(QuickTimeEventsPopupView, ViewBase, Buttons)

} // namespace rooftop
