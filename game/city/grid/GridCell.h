#pragma once

#include "base/Ref.h"
#include "base/maths/Rect.h"
#include "game/city/grid/SpawnAreaSegments.h"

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
	GridCell(int column, int row, const rooftop::Rect& rect) : Column(column), Row(row), Rect(rect) {}

	int Column; // along x
	int Row;    // along z
	rooftop::Rect Rect;
	std::vector<NpcNavMeshSpawnAreaSegment> CrowdSegments;
	std::vector<CarSpawnAreaSegment> CarSegments;

	GridCellState State() const { return _state; }
	void SetState(GridCellState state); // tells who is in it

	int GetDynamicObjectsAmount(const DynamicObjectsGroup& group) const;
	void AddDynamicObject(DynamicObject& object) { _dynamicObjects.push_back(&object); }
	void RemoveDynamicObject(DynamicObject& object) { std::erase(_dynamicObjects, &object); }

private:
	GridCellState _state = GridCellState::Disabled;
	std::vector<DynamicObject*> _dynamicObjects;
};

} // namespace rooftop
