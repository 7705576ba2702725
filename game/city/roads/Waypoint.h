#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

// A point of a way that needs no lanes, and the points that may follow.
class Waypoint : public Component
{
public:
	List<Ref<Waypoint>> NextPoint;

	Waypoint* GetNext() const; // any of them; null where the way ends

	DESCRIBED(Waypoint)
};

} // namespace rooftop
