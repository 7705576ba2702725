#pragma once

#include "base/container/Hooks.h"
#include "base/events/Event.h"
#include "game/city/ISceneGridService.h"
#include "game/city/grid/SceneGrid.h"
#include "game/core/ISceneTenant.h"

namespace rooftop {

class IPerformanceService;
class IPlayerProvider;

// Keeps the cells around the player active. It only has to work when he comes into another cell.
class SceneGridService final : public ISceneGridService, public ITick, public ISceneTenant
{
public:
	SceneGridService(IPerformanceService& performance, const IPlayerProvider& player);

	// Told when the active cells have changed.
	Event<> OnCellsChanged;
	const std::vector<GridCell*>& NewActivatedCells() const { return _newActivatedCells; }
	const std::vector<GridCell*>& PerimeterCells() const { return _perimeterCells; } // active ones at the edge
	const std::vector<GridCell*>& ActiveCells() const { return _activeCells; }

	GridCell* FindCell(const Vector3& position) { return _grid ? _grid->FindCell(position) : nullptr; }

	void SetActive(bool isActive) override { _isActive = isActive; }
	void SetGrid(SceneGrid& grid) override;
	void RemoveGrid() override;
	void LeaveScene() override;
	void Tick() override;

	bool DisableTick = false; // testers freeze the cells

private:
	void SetDistance(float activateCellDistance);
	void FollowPlayer();
	void UpdateActiveCells();
	void DisableAllCells();

	IPerformanceService& _performance;
	const IPlayerProvider& _player;
	Subscription _settings;
	Ref<SceneGrid> _grid;
	Ref<GridCell> _playerCell;
	float _distance = 0; // from the player to the last active cells, in metres
	bool _isActive = false;
	std::vector<GridCell*> _activeCells;
	std::vector<GridCell*> _newActivatedCells;
	std::vector<GridCell*> _perimeterCells;
};

} // namespace rooftop
