/*
 * Keeps a circle of cells around the player active and tells its listeners when that changes. Tick
 * only checks whether the player has left his cell; the lists are rebuilt when he has, or when a
 * new distance arrives. The lists of active, new and perimeter cells belong together and are
 * complete before OnCellsChanged is told.
 */
#include "game/city/grid/SceneGridService.h"

#include "game/core/GameTime.h"
#include "game/core/IPerformanceService.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/core/PerformanceSettingsData.h"
#include "studio/maths/MathUtilities.h"

namespace rooftop {

SceneGridService::SceneGridService(IPerformanceService& performance, const IPlayerProvider& player)
	: _performance(performance), _player(player)
{
	_settings = performance.OnSettingsUpdated.Subscribe(
		[this](const PerformanceSettingsData& settings) { SetDistance(settings.ActivateCellDistance); });
}

void SceneGridService::SetGrid(SceneGrid& grid)
{
	RemoveGrid();
	// There is no grid at this point, so this only stores the distance. The first cells become
	// active when the player is next followed.
	SetDistance(_performance.CurrentPerformanceSettings().ActivateCellDistance);
	_grid = grid;
}

void SceneGridService::RemoveGrid()
{
	// Must come before the grid is dropped, since the cells are switched off only while there is
	// one.
	DisableAllCells();
	_grid = nullptr;
}

void SceneGridService::LeaveScene()
{
	SetActive(false);
	RemoveGrid();
}

void SceneGridService::SetDistance(float activateCellDistance)
{
	_distance = activateCellDistance;
	// Forgetting the cell forces a rebuild even if the player hasn't moved.
	_playerCell = nullptr;
	if (_grid && _player.Player())
		FollowPlayer();
}

void SceneGridService::Tick()
{
	if (FrameTime() > 0 && _isActive && !DisableTick && _grid && _player.Player())
		FollowPlayer();
}

void SceneGridService::FollowPlayer()
{
	const Vector3 position = _player.Player()->Body().Position();
	if (_playerCell && _playerCell->Rect.Contains({position.x, position.z}))
		return;
	// Outside the grid this stays null, so each tick looks again; DisableAllCells tells its
	// listeners only the first time.
	_playerCell = _grid->FindCell(position);
	if (_playerCell)
		UpdateActiveCells();
	else
		DisableAllCells();
}

// The active cells are a circle. Its outermost cells are the perimeter; a large circle has none.
void SceneGridService::UpdateActiveCells()
{
	// Rounded down: a distance of 50 with cells of 12 gives a radius of 4.
	const int radius = static_cast<int>(_distance / _grid->CellSize());
	const float square = static_cast<float>(radius * radius);
	// A squared distance, like those it is compared with. Radius 5 gives 16, so cells above 16 and
	// up to 25 are the perimeter. Radius 10 gives 107, more than the 100 of the circle, so nothing
	// is left for it.
	const int perimeter = static_cast<int>(square * 0.5608f + square * 0.0053f * square - 1.328f);
	const auto distanceTo = [this](const GridCell& cell) {
		return MathUtilities::Sqr(cell.Column - _playerCell->Column) + MathUtilities::Sqr(cell.Row - _playerCell->Row);
	};

	// Only cells outside the new circle are switched off. Those that stay keep their state, which
	// tells them from new ones below and spares their objects a change.
	for (GridCell* cell : _activeCells)
		if (distanceTo(*cell) > radius * radius)
			cell->SetState(GridCellState::Disabled);
	_activeCells.clear();
	_newActivatedCells.clear();
	_perimeterCells.clear();
	const int lastColumn = std::min(_playerCell->Column + radius, _grid->ColumnCount() - 1);
	const int lastRow = std::min(_playerCell->Row + radius, _grid->RowCount() - 1);
	for (int column = std::max(0, _playerCell->Column - radius); column <= lastColumn; ++column)
		for (int row = std::max(0, _playerCell->Row - radius); row <= lastRow; ++row)
		{
			GridCell& cell = _grid->Cell(column, row);
			const int distance = distanceTo(cell);
			if (distance > radius * radius)
				continue;
			_activeCells.push_back(&cell);
			if (distance > perimeter)
				_perimeterCells.push_back(&cell);
			// Has to be asked before SetState, or no cell would count as new.
			if (cell.State() == GridCellState::Disabled)
				_newActivatedCells.push_back(&cell);
			cell.SetState(GridCellState::Active);
		}
	OnCellsChanged.Tell();
}

void SceneGridService::DisableAllCells()
{
	_playerCell = nullptr;
	if (_activeCells.empty())
		return;
	if (_grid) // or else its cells are gone, too
		for (GridCell* cell : _activeCells)
			cell->SetState(GridCellState::Disabled);
	_activeCells.clear();
	_newActivatedCells.clear();
	_perimeterCells.clear();
	// Listeners are told here as well, and find all three lists empty.
	OnCellsChanged.Tell();
}

} // namespace rooftop
