/*
 * Describes Vector4 to the records code by its four members.
 */
#include "base/maths/Vector4.h"

#include "base/records/Describe.h"

namespace rooftop {

DESCRIBE(Vector4, x, y, z, w)

} // namespace rooftop
