/*
 * Lists the template's members under the names that documents use.
 */
#include "engine/scene/ObjectTemplate.h"

namespace rooftop {

DESCRIBE(ObjectTemplate, Name, Like, Place, Active, Layer, Tag, Position, Rotation, Scale, Components, Children)

} // namespace rooftop
