/*
 * Describes the combat messages view with `Items` as its own field.
 */
#include "ui/battle/CombatMessagesView.h"

namespace rooftop {

DESCRIBE_DERIVED(CombatMessagesView, ViewBase, Items)

} // namespace rooftop
