/*
 * Describes IUniqueContent as an interface that adds no fields.
 */
#include "metagame/contents/IUniqueContent.h"

namespace rooftop {

DESCRIBE_INTERFACE(IUniqueContent)

} // namespace rooftop
