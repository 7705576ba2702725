/*
 * Provides the record description of the interface for attribute tests.
 */
#include "game/combat/IDamageAttributeCondition.h"

#include "base/records/Describe.h"

namespace rooftop {

DESCRIBE_INTERFACE(IDamageAttributeCondition)

} // namespace rooftop
