/*
 * Supplies the record description that the condition interface declares in its header.
 */
#include "metagame/config/conditions/IConditionConfig.h"

namespace rooftop {

DESCRIBE_INTERFACE(IConditionConfig)

} // namespace rooftop
