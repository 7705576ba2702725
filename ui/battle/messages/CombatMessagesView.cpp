/*
 * Describes Items, the one field this view adds to its base.
 */
#include "ui/battle/messages/CombatMessagesView.h"

namespace rooftop {

DESCRIBE_DERIVED(CombatMessagesView, ViewBase, Items)

} // namespace rooftop
