#pragma once

#include "base/maths/Vector3.h"
#include "engine/navigation/NavigationAreas.h"
#include "engine/navigation/NavigationPath.h"

#include <functional>

namespace rooftop {

class IUnit;

// Leads a unit over the ground to a goal, one frame with each call. It looks for a way anew when a corner is reached, when
// the goal has moved, and now and then.
class NavMeshMovement
{
public:
	// Somebody who is being spawned may cross the zones where enemies appear.
	explicit NavMeshMovement(IUnit& unit, std::function<bool()> isSpawning = {});

	// The nearest place to stand, or the point itself where there is none.
	Vector3 ValidatePoint(const Vector3& point) const;

	// Whether the last goal can be reached at all.
	bool IsPathComplete() const { return _path.Status == PathStatus::Complete; }

	// Moves the unit for one frame. True when it has arrived.
	bool Move(const Vector3& position, bool isRun) { return MoveAndLook(position, position, isRun); }
	bool MoveAndLook(const Vector3& position, const Vector3& lookTarget, bool isRun);
	void StopMovement();

	// Where to go first on the way to a place: a corner, or the place itself. Asking also keeps the way up to date.
	Vector3 GetNextAgentPosition(const Vector3& target);

private:
	AreaMask Areas() const;
	bool NeedsPath(const Vector3& target) const;
	bool HasReachedCorner() const;

	IUnit& _unit;
	std::function<bool()> _isSpawning;
	AreaMask _defaultAreas;
	AreaMask _spawnAreas;
	NavigationPath _path;
	Vector3 _destination; // where the path leads
	double _searchTime = -1;
};

} // namespace rooftop
