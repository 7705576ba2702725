/*
 * Keeps a pool of holders, each of which carries one body through the grid. A spawn takes a free
 * holder, asks the derived class for a body and puts the holder into a cell, whose state then
 * decides whether it counts as active or away. Update follows the bodies from cell to cell,
 * disables those that were away too long and tries to fill up the number. A disabled holder stays
 * in the pool for the next body.
 */
#include "game/city/grid/DynamicObjectsGroup.h"

#include "base/random/RandomServiceProvider.h"
#include "base/sequences/IEnumerableExtensions.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "game/city/grid/SceneGridService.h"

namespace rooftop {

int DynamicObjectsGroup::Count(DynamicObjectState state) const
{
	return static_cast<int>(std::ranges::count(_objects, state, [](const auto& object) { return object->State; }));
}

// --- Coming

void DynamicObjectsGroup::TrySpawnNewObjects(const std::vector<GridCell*>& cells)
{
	const int wanted = Config.PreferredObjectsAmount - ActiveObjectsInActiveArea();
	if (wanted <= 0 || cells.empty())
		return;
	// May be negative after the maximum was lowered. With a maximum of 10, 14 enabled and 3
	// wanted, free is -4, so up to 7 that are away must go, which leaves 3 places.
	const int free = Config.MaxObjectsAmount - EnabledObjectsCount();
	if (free < wanted)
		DisableOldDynamicObjects(wanted - free);

	// A copy, so that shuffling leaves the grid's own list in order.
	_cells = cells;
	if (!Config.DisableShuffle)
		IEnumerableExtensions::ShuffleInPlace(_cells, *RandomServiceProvider::GetDefault());
	// First one in each cell, and then another one in each.
	const int count = static_cast<int>(_cells.size());
	int spawned = 0;
	// Rounds up: 5 wanted in 2 cells give 3 passes. Cells that are full or have no place can leave
	// the number short until the next attempt.
	for (int pass = (wanted + count - 1) / count; pass > 0; --pass)
		for (GridCell* cell : _cells)
			if (spawned < wanted && TrySpawnObject(*cell))
				++spawned;
}

bool DynamicObjectsGroup::TrySpawnObject(GridCell& cell)
{
	DynamicObject* object =
		cell.GetDynamicObjectsAmount(*this) < Config.MaxObjectsOnCell ? GetAvailableDynamicObject() : nullptr;
	// Asks for a body only once there is a holder for it. If there is no place, the holder stays
	// disabled and is found again next time.
	SceneObject* body = object ? TrySpawn(cell) : nullptr;
	if (!body)
		return false;
	object->Body = *body;
	MoveToCell(*object, &cell);
	return true;
}

DynamicObject* DynamicObjectsGroup::GetAvailableDynamicObject()
{
	if (EnabledObjectsCount() >= Config.MaxObjectsAmount)
		return nullptr;
	for (const auto& object : _objects)
		if (object->State == DynamicObjectState::Disabled)
			return object.get();
	// The vector holds pointers, so the addresses that the cells keep stay valid when it grows.
	return _objects.emplace_back(std::make_unique<DynamicObject>(*this)).get();
}

// --- On the way

void DynamicObjectsGroup::Update(SceneGridService& grid)
{
	const Clock& time = FrameLoop::Current().Time();
	for (const auto& object : _objects)
	{
		if (object->State != DynamicObjectState::Disabled && !Config.DisableTick)
			Follow(*object, grid); // first of all, since it may be back just in time
		if (object->State == DynamicObjectState::AwayOfActiveArea
			&& (object->DisablingTimer += time.DeltaTime()) > Config.DelayBeforeRemove)
			Disable(*object);
	}
	// DisableTick stops following and spawning, while the removal above goes on.
	if (Config.DisableTick || time.Time() < _nextSpawnAttempt)
		return;
	_nextSpawnAttempt = time.Time() + Config.SpawnTickRate;
	TrySpawnNewObjects(grid.PerimeterCells());
}

void DynamicObjectsGroup::Follow(DynamicObject& object, SceneGridService& grid)
{
	if (!object.Body)
		return;
	const Vector3& position = object.Body->Position();
	if (object.CurrentCell && object.CurrentCell->Rect.Contains({position.x, position.z}))
		return;
	// Beyond the grid there is no cell, so the object keeps its last one and that one's state.
	if (GridCell* cell = grid.FindCell(position))
		MoveToCell(object, cell);
}

void DynamicObjectsGroup::MoveToCell(DynamicObject& object, GridCell* cell)
{
	if (object.CurrentCell)
		object.CurrentCell->RemoveDynamicObject(object);
	object.CurrentCell = cell;
	if (!cell)
		return;
	cell->AddDynamicObject(object);
	CellSetState(object, cell->State());
}

void DynamicObjectsGroup::CellSetState(DynamicObject& object, GridCellState state)
{
	const auto now =
		state == GridCellState::Active ? DynamicObjectState::InActiveArea : DynamicObjectState::AwayOfActiveArea;
	// The timer starts again only when the state changes; a move from one inactive cell to another
	// doesn't prolong the stay.
	if (std::exchange(object.State, now) != now)
		object.DisablingTimer = 0;
}

// --- Going

// Objects that left last go first: they are still the nearest, and others will soon take their place.
void DynamicObjectsGroup::DisableOldDynamicObjects(int amount)
{
	for (; amount > 0; --amount)
	{
		DynamicObject* last = nullptr;
		for (const auto& object : _objects)
			if (object->State == DynamicObjectState::AwayOfActiveArea
				&& (!last || object->DisablingTimer < last->DisablingTimer))
				last = object.get();
		if (!last)
			return;
		Disable(*last);
	}
}

void DynamicObjectsGroup::Disable(DynamicObject& object)
{
	// Emptied before the body is given back: if that leads to Release for the same body, no holder
	// matches any more.
	const Ref<SceneObject> body = std::exchange(object.Body, nullptr);
	object.State = DynamicObjectState::Disabled;
	MoveToCell(object, nullptr);
	if (body)
		TakeBack(*body);
}

void DynamicObjectsGroup::Release(const SceneObject& body)
{
	for (const auto& object : _objects)
		if (object->Body.Get() == &body)
		{
			// This body has already gone back, so Disable must not hand it over a second time.
			object->Body = nullptr;
			Disable(*object);
		}
}

void DynamicObjectsGroup::Clear()
{
	for (const auto& object : _objects)
		if (object->State != DynamicObjectState::Disabled)
			Disable(*object);
}

} // namespace rooftop
