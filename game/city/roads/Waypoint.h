#pragma once

#include "base/events/Collection.h"
#include "engine/scene/Component.h"

namespace rooftop {

class WaypointRepository;

// A point of a way that needs no lanes, and the points that may follow.
class Waypoint : public Component
{
public:
	List<Ref<Waypoint>> NextPoint;

	Waypoint* GetNext() const; // any of them; null where the way ends

	void Construct(WaypointRepository& waypoints) { _waypoints = &waypoints; }
	void WhenEnabled() override;
	void WhenDisabled() override;

	DESCRIBED(Waypoint)

private:
	WaypointRepository* _waypoints = nullptr;
};

// Knows all active waypoints of the scene.
class WaypointRepository
{
public:
	const Collection<Ref<Waypoint>>& Waypoints() const { return _waypoints; }

	void Add(Waypoint& waypoint) { _waypoints.Add(waypoint); }
	void Remove(Waypoint& waypoint) { _waypoints.Remove(waypoint); }

private:
	Collection<Ref<Waypoint>> _waypoints;
};

} // namespace rooftop
