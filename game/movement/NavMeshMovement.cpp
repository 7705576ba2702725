/*
 * Steers a unit along a path that is kept between calls. Each call moves the goal to the nearest
 * allowed place, renews the path if needed, and passes the direction to the next corner on to the
 * unit's movement. The unit has to be led by repeated calls, since one call only gives the
 * direction for now.
 */
#include "game/movement/NavMeshMovement.h"

#include "engine/navigation/Navigation.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IUnit.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

static constexpr double LongestUse = 3;              // seconds, after which a path is searched anew
static constexpr double RetryDelay = 0.5;            // seconds, if the path doesn't reach the goal
static constexpr float SquaredCornerDistance = 0.1f; // how near a corner counts as reached
static constexpr float SquaredGoalDistance = 0.25f;  // how far a goal may move before a new path is needed

NavMeshMovement::NavMeshMovement(IUnit& unit, std::function<bool()> isSpawning)
	: _unit(unit), _isSpawning(std::move(isSpawning))
{
	const NavigationAreas& areas = NavigationAreas::Current();
	_defaultAreas = areas.Mask({"Walkable", "Road"});
	_spawnAreas = areas.Mask({"Walkable", "SpawnZone", "Road"});
}

// The condition is asked at each search, so the spawn zones are closed again as soon as it stops
// holding. Without a condition they stay closed.
AreaMask NavMeshMovement::Areas() const { return _isSpawning && _isSpawning() ? _spawnAreas : _defaultAreas; }

Vector3 NavMeshMovement::ValidatePoint(const Vector3& point) const
{
	const Navigation& navigation = Navigation::Current();
	return navigation.FindNearest(point, 2 * navigation.Settings().AgentHeight, Areas()).value_or(point);
}

bool NavMeshMovement::HasReachedCorner() const
{
	// Corner 0 is the start of the path and corner 1 the next one to reach. With two corners or
	// fewer, the next one is already the end, so there is no reason to search again.
	return _path.Corners.size() > 2
		&& (_path.Corners[1] - _unit.Body().Position()).SquaredLength() <= SquaredCornerDistance;
}

bool NavMeshMovement::NeedsPath(const Vector3& target) const
{
	// A negative search time means that no path was sought yet. Goal distances are compared
	// squared: a goal that moved 0.4 gives 0.16 and keeps the path, one that moved 0.6 gives 0.36
	// and needs a new one.
	const double age = GameTime() - _searchTime;
	return _searchTime < 0 || age > (IsPathComplete() ? LongestUse : RetryDelay) || HasReachedCorner()
		|| (target - _destination).SquaredLength() > SquaredGoalDistance;
}

Vector3 NavMeshMovement::GetNextAgentPosition(const Vector3& target)
{
	if (NeedsPath(target))
	{
		Navigation::Current().FindPath(_unit.Body().Position(), target, Areas(), _path);
		_destination = target;
		_searchTime = GameTime();
	}
	// Without a path the unit's own place is returned, which leaves it no way to go.
	if (_path.Corners.empty())
		return _unit.Body().Position();
	// On the last stretch of a complete path the goal itself is returned, so small moves of it are
	// followed without a search. An incomplete path leads to its last corner instead.
	return _path.Corners.size() > 2 ? _path.Corners[1] : IsPathComplete() ? target : _path.Corners.back();
}

bool NavMeshMovement::MoveAndLook(const Vector3& position, const Vector3& lookTarget, bool isRun)
{
	const IUnitBody& body = _unit.Body();
	const Vector3 next = GetNextAgentPosition(ValidatePoint(position));
	const Vector2 way = Vector2Utility::ToHorizontalVector2(next - body.Position()).Normalized();
	const Vector2 look = Vector2Utility::ToHorizontalVector2(lookTarget - body.Position()).Normalized();
	_unit.Movement().MoveAndLook(way, look, isRun);
	return (position - body.Position()).SquaredLength() <= body.Radius();
}

void NavMeshMovement::StopMovement() { _unit.Movement().StopMove(); }

} // namespace rooftop
