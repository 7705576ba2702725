/*
 * Describes the image and text pools by the fields they inherit from `SimplePool`.
 */
#include "studio/pools/UiPool.h"

namespace rooftop {

DESCRIBE_DERIVED(ImagePool, Component, Prefab, Parent, InitOnStart, CountInstancedObjectsOnStart)
DESCRIBE_DERIVED(TextPool, Component, Prefab, Parent, InitOnStart, CountInstancedObjectsOnStart)

} // namespace rooftop
