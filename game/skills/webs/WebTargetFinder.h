#pragma once

#include "base/maths/Vector2.h"

namespace rooftop {

class IUnit;

// The enemy who stands best for a web: ahead at a distance from x to y, or behind the unit if x isn't above 0, and the least
// aside. He must be within a strip of the world's x. Null if there is none.
IUnit* FindWebTarget(const IUnit& unit, Vector2 findRange, Vector2 stageRange);

} // namespace rooftop
