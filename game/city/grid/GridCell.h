#pragma once

#include "base/Ref.h"
#include "base/maths/Rect.h"
#include "game/city/grid/SpawnAreaSegments.h"

#include <optional>
#include <vector>

namespace rooftop {

class DynamicObject;
class DynamicObjectsGroup;

enum class GridCellState
{
	Disabled = 0,
	Active = 1,
};

// A square of the city, seen from above. It knows who is in it, and where somebody may appear.
class GridCell : public Referable
{
public:
	GridCell(int column, int row, const rooftop::Rect& rect, float streetHeight)
		: Column(column), Row(row), Rect(rect), _streetHeight(streetHeight) {}

	int Column; // along x
	int Row;    // along z
	rooftop::Rect Rect;
	std::vector<CarSpawnAreaSegment> CarSegments;

	// The places for passers-by, which are looked for when the first of them wants to appear here.
	const std::vector<NpcNavMeshSpawnAreaSegment>& CrowdSegments() const;

	GridCellState State() const { return _state; }
	void SetState(GridCellState state); // also tells those who are in it

	int GetDynamicObjectsAmount(const DynamicObjectsGroup& group) const;
	void AddDynamicObject(DynamicObject& object) { _dynamicObjects.push_back(&object); }
	void RemoveDynamicObject(DynamicObject& object) { std::erase(_dynamicObjects, &object); }

private:
	std::vector<NpcNavMeshSpawnAreaSegment> FindPavements() const;

	float _streetHeight;
	mutable std::optional<std::vector<NpcNavMeshSpawnAreaSegment>> _crowdSegments;
	GridCellState _state = GridCellState::Disabled;
	std::vector<DynamicObject*> _dynamicObjects;
};

} // namespace rooftop
