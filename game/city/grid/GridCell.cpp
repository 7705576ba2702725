#include "game/city/grid/GridCell.h"

#include "game/city/grid/DynamicObjectsGroup.h"

#include <algorithm>

namespace rooftop {

void GridCell::SetState(GridCellState state)
{
	if (std::exchange(_state, state) == state)
		return;
	for (DynamicObject* object : _dynamicObjects)
		object->Group.CellSetState(*object, state);
}

int GridCell::GetDynamicObjectsAmount(const DynamicObjectsGroup& group) const
{
	return static_cast<int>(
		std::ranges::count_if(_dynamicObjects, [&](const DynamicObject* object) { return &object->Group == &group; }));
}

} // namespace rooftop
