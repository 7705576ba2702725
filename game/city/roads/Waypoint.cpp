/*
 * Picks one of the following points at random, and lists a point in the repository for as long as
 * it is enabled.
 */
#include "game/city/roads/Waypoint.h"

#include "base/container/Container.h"
#include "base/random/RandomUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(Waypoint, Component, NextPoint)

Waypoint* Waypoint::GetNext() const
{
	return NextPoint.IsEmpty() ? nullptr : RandomUtility::GetRandom(NextPoint).Get();
}

void Waypoint::WhenEnabled() { _waypoints->Add(*this); }
void Waypoint::WhenDisabled() { _waypoints->Remove(*this); }

} // namespace rooftop
