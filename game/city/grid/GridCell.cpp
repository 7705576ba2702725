/*
 * Finds the places in a cell where somebody can stand and passes a change of the cell's state on
 * to the objects in it. Each object's group turns that state into the object's own.
 */
#include "game/city/grid/GridCell.h"

#include "engine/navigation/Navigation.h"
#include "engine/navigation/NavigationAreas.h"
#include "game/city/grid/DynamicObjectsGroup.h"

#include <algorithm>

namespace rooftop {

namespace {

constexpr float KerbHeight = 1; // how much higher or lower than the street the ground may be

} // namespace

const std::vector<NpcNavMeshSpawnAreaSegment>& GridCell::CrowdSegments() const
{
	// An empty result is kept as well, so a cell without pavement is searched only once.
	if (!_crowdSegments)
		_crowdSegments = FindPavements();
	return *_crowdSegments;
}

// Finds one place in each quarter of the cell, if somebody can stand there.
std::vector<NpcNavMeshSpawnAreaSegment> GridCell::FindPavements() const
{
	std::vector<NpcNavMeshSpawnAreaSegment> pavements;
	const AreaMask walkable = NavigationAreas::Current().Mask({"Walkable"});
	const float radius = Rect.width / 4;
	// In a cell 40 wide the radius is 10, and the middles lie 10 or 30 from the corner along each
	// axis.
	for (const Vector2 quarter : {Vector2{3, 3}, Vector2{3, 1}, Vector2{1, 3}, Vector2{1, 1}})
	{
		const Vector3 middle{Rect.x + quarter.x * radius, _streetHeight, Rect.y + quarter.y * radius};
		const auto place = Navigation::Current().FindNearest(middle, radius, walkable);
		// The nearest walkable point may lie on a roof or below a bridge; such a quarter is left
		// out.
		if (place && std::abs(place->y - _streetHeight) <= KerbHeight)
			pavements.push_back({*place, radius});
	}
	return pavements;
}

void GridCell::SetState(GridCellState state)
{
	if (std::exchange(_state, state) == state)
		return;
	// CellSetState must not add or remove objects here, as that would change the list during the
	// loop.
	for (DynamicObject* object : _dynamicObjects)
		object->Group.CellSetState(*object, state);
}

int GridCell::GetDynamicObjectsAmount(const DynamicObjectsGroup& group) const
{
	return static_cast<int>(
		std::ranges::count_if(_dynamicObjects, [&](const DynamicObject* object) { return &object->Group == &group; }));
}

} // namespace rooftop
