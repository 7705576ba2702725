#include "game/units/IUnitAnimator.h"

namespace rooftop {

DESCRIBE_INTERFACE(IUnitAnimator)

} // namespace rooftop
