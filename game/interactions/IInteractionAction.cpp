/*
 * Describes the common base of interaction actions, without naming any fields.
 */
#include "game/interactions/IInteractionAction.h"

namespace rooftop {

DESCRIBE_INTERFACE(IInteractionAction)

} // namespace rooftop
