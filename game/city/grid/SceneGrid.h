#pragma once

#include "game/city/grid/GridCell.h"

#include <memory>

namespace rooftop {

// The cells that cover a scene. They lie side by side, so the one at a place is found without a search.
class SceneGrid : public Referable
{
public:
	SceneGrid(const rooftop::Rect& area, float cellSize, float streetHeight);

	float CellSize() const { return _cellSize; }
	int ColumnCount() const { return _columnCount; }
	int RowCount() const { return _rowCount; }
	GridCell& Cell(int column, int row) { return *_cells[static_cast<std::size_t>(column * _rowCount + row)]; }

	// Null beyond the edge of the grid.
	GridCell* FindCell(const Vector3& position);

private:
	rooftop::Rect _area;
	float _cellSize;
	int _columnCount;
	int _rowCount;
	std::vector<std::unique_ptr<GridCell>> _cells; // column by column
};

} // namespace rooftop
