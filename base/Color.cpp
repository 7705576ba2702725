#include "base/Color.h"

#include "base/Describe.h"

namespace rooftop {

DESCRIBE(Color, r, g, b, a)

} // namespace rooftop
