#include "engine/scene/ObjectTemplate.h"

namespace rooftop {

DESCRIBE(ObjectTemplate, Name, Active, Layer, Tag, Position, Rotation, Scale, Components, Children)

} // namespace rooftop
