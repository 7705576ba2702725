/*
 * Describes `SceneTemplate` by its one field, the list of objects.
 */
#include "engine/scene/SceneTemplate.h"

namespace rooftop {

DESCRIBE(SceneTemplate, Objects)

} // namespace rooftop
