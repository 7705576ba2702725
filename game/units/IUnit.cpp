#include "game/units/IUnit.h"

namespace rooftop {

DESCRIBE_INTERFACE(IUnit)

} // namespace rooftop
