#include "game/city/roads/Waypoint.h"

#include "base/random/RandomUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(Waypoint, Component, NextPoint)

Waypoint* Waypoint::GetNext() const
{
	return NextPoint.IsEmpty() ? nullptr : RandomUtility::GetRandom(NextPoint).Get();
}

} // namespace rooftop
