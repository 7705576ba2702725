/*
 * Keeps the spawned units and steps their movement, once in the tick and once in the late tick.
 * Units enter by the factory's spawn event; they leave by their body's destroyed event, or, for
 * all but the player, also when a tick finds them gone. The index in `_others` decides in which
 * frames a unit gets its full update, so whatever reorders the list also shifts turns.
 */
#include "game/movement/body/UnitsMovementManager.h"

#include "engine/frame/FrameLoop.h"
#include "game/core/GameTime.h"
#include "game/core/TryTo.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitFactory.h"

#include <algorithm>

namespace rooftop {

static bool IsPaused() { return FrameTime() == 0; }

// An error of one unit must not stop the others.
static void TryToMove(const IUnit& unit, void (IUnitMovement::*step)())
{
	TryTo("move a unit", [&] { (unit.Movement().*step)(); });
}

void UnitsMovementManager::Initialize()
{
	_spawned = _factory.OnSpawnUnit().Subscribe([this](IUnit& unit) { Add(unit); });
}

void UnitsMovementManager::Dispose() { _spawned = {}; }

void UnitsMovementManager::Add(IUnit& unit)
{
	if (unit.Team() == UnitType::Player)
	{
		// Only `Unit` is cleared, so the subscription whose handler is running stays in place.
		_player = {unit, unit.Body().OnUnitDestroyed().Subscribe([this] { _player.Unit = {}; })};
		return;
	}
	auto forget = [this](IUnit& destroyed) {
		const auto found = std::ranges::find(_others, Ref<IUnit>(destroyed), &Walker::Unit);
		if (found != _others.end())
			Remove(found - _others.begin());
	};
	_others.push_back({unit, unit.Body().OnUnitDestroyed().Subscribe(forget)});
}

// The last unit takes the place of the removed one, so that most units keep their turns.
void UnitsMovementManager::Remove(std::size_t index)
{
	// With five units, removing index 1 puts number 4 there: it goes from the even turn to the odd
	// one, while 0, 2 and 3 keep theirs.
	std::swap(_others[index], _others.back());
	_others.pop_back();
}

bool UnitsMovementManager::RemoveIfLost(std::size_t index)
{
	const Ref<IUnit>& unit = _others[index].Unit;
	if (unit && unit->Animator().IsExist())
		return false;
	Remove(index);
	return true;
}

void UnitsMovementManager::Tick()
{
	if (IsPaused())
		return;
	if (_player.Unit && _player.Unit->IsActive())
		TryToMove(*_player.Unit, &IUnitMovement::OnUpdate);

	const std::size_t turn = FrameLoop::Current().Time().FrameCount() % 2;
	// Counting down keeps the next index valid if a unit is removed during its own step: its place
	// can only go to one already served.
	for (std::size_t i = _others.size(); i-- > 0;)
	{
		if (RemoveIfLost(i))
			return;
		TryToMove(*_others[i].Unit, i % 2 == turn ? &IUnitMovement::OnUpdate : &IUnitMovement::OnLightUpdate);
	}
}

void UnitsMovementManager::LateTick()
{
	if (IsPaused())
		return;
	if (_player.Unit)
		TryToMove(*_player.Unit, &IUnitMovement::OnLateUpdate);
	for (std::size_t i = _others.size(); i-- > 0;)
	{
		if (RemoveIfLost(i))
			return;
		TryToMove(*_others[i].Unit, &IUnitMovement::OnLateUpdate);
	}
}

} // namespace rooftop
