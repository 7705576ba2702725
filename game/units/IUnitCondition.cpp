/*
 * Describes three interfaces of conditions together, one of them from a header of its own.
 */
#include "game/units/IUnitCondition.h"

#include "base/records/Describe.h"
#include "game/units/IAttributeCondition.h"

namespace rooftop {

DESCRIBE_INTERFACE(IAttributeCondition)
DESCRIBE_INTERFACE(IUnitCondition)
DESCRIBE_INTERFACE(ICanPierceDamageCondition)

} // namespace rooftop
