#pragma once

#include "base/Ref.h"
#include "game/city/grid/GridCell.h"
#include "metagame/config/world/DynamicObjectsConfig.h"

#include <memory>

namespace rooftop {

class SceneGridService;
class SceneObject;

enum class DynamicObjectState
{
	Disabled,         // free for another one
	AwayOfActiveArea, // outside of the active cells: it goes if it stays there
	InActiveArea,
};

// Holds a car or a passer-by as long as that is in the city, and is used again afterwards.
class DynamicObject
{
public:
	explicit DynamicObject(DynamicObjectsGroup& group) : Group(group) {}

	DynamicObjectsGroup& Group;
	DynamicObjectState State = DynamicObjectState::Disabled;
	Ref<SceneObject> Body;
	Ref<GridCell> CurrentCell;
	float DisablingTimer = 0; // seconds that it has been away
};

// All cars, or all passers-by. There are about so many around the player as its configuration prefers; they appear where
// cells become active and at the edge of the active ones, and go when they have been outside for a while.
class DynamicObjectsGroup
{
public:
	explicit DynamicObjectsGroup(const DynamicObjectGroupConfig& config) : Config(config) {}
	virtual ~DynamicObjectsGroup() = default;

	DynamicObjectGroupConfig Config; // its own, which quality levels and testers change

	int EnabledObjectsCount() const { return Count(DynamicObjectState::AwayOfActiveArea) + ActiveObjectsInActiveArea(); }
	int ActiveObjectsInActiveArea() const { return Count(DynamicObjectState::InActiveArea); }

	void Update(SceneGridService& grid);
	void TrySpawnNewObjects(const std::vector<GridCell*>& cells);
	void CellSetState(DynamicObject& object, GridCellState state);
	void Clear();

	// Called when a body went back by itself: what held it is free again.
	void Release(const SceneObject& body);

protected:
	// Somewhere in the cell; null if there is no place.
	virtual SceneObject* TrySpawn(const GridCell& cell) = 0;
	virtual void TakeBack(SceneObject& body) = 0;

private:
	int Count(DynamicObjectState state) const;
	bool TrySpawnObject(GridCell& cell);
	DynamicObject* GetAvailableDynamicObject();
	void Follow(DynamicObject& object, SceneGridService& grid);
	void MoveToCell(DynamicObject& object, GridCell* cell);
	void DisableOldDynamicObjects(int amount);
	void Disable(DynamicObject& object);

	std::vector<std::unique_ptr<DynamicObject>> _objects;
	std::vector<GridCell*> _cells; // in the order in which they are filled
	double _nextSpawnAttempt = 0;
};

} // namespace rooftop
