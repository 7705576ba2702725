/*
 * Lays out square cells over an area and turns a position into its cell by division.
 */
#include "game/city/grid/SceneGrid.h"

namespace rooftop {

// Rounded up, so the edge is covered, too: 100 wide with cells of 30 gives 4 columns, which reach
// to 120.
SceneGrid::SceneGrid(const rooftop::Rect& area, float cellSize, float streetHeight)
	: _area(area), _cellSize(cellSize), _columnCount(static_cast<int>(std::ceil(area.width / cellSize))),
	  _rowCount(static_cast<int>(std::ceil(area.height / cellSize)))
{
	// Column outside, row inside: Cell computes its index from this order.
	for (int column = 0; column < _columnCount; ++column)
		for (int row = 0; row < _rowCount; ++row)
		{
			const Vector2 corner{area.x + static_cast<float>(column) * cellSize, area.y + static_cast<float>(row) * cellSize};
			_cells.push_back(
				std::make_unique<GridCell>(column, row, rooftop::Rect{corner.x, corner.y, cellSize, cellSize}, streetHeight));
		}
}

GridCell* SceneGrid::FindCell(const Vector3& position)
{
	const float column = std::floor((position.x - _area.x) / _cellSize);
	const float row = std::floor((position.z - _area.y) / _cellSize);
	// Floor keeps -0.5 at -1, where a plain cast would give 0. The check comes before the cast,
	// and its negated form also turns away NaN.
	if (!(column >= 0 && column < static_cast<float>(_columnCount) && row >= 0 && row < static_cast<float>(_rowCount)))
		return nullptr;
	return &Cell(static_cast<int>(column), static_cast<int>(row));
}

} // namespace rooftop
