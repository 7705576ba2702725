/*
 * Describes the component pool by the fields it inherits from `SimplePool`.
 */
#include "studio/pools/SimplePool.h"

namespace rooftop {

DESCRIBE_DERIVED(ComponentPool, Component, Prefab, Parent, InitOnStart, CountInstancedObjectsOnStart)

} // namespace rooftop
