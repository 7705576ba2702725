/*
 * Keeps three lists: the active controllers, the living units among them, and all units that were
 * ever activated and aren't destroyed yet. Activation fills them, while death, disabling and
 * destruction each take a unit out of the lists where he no longer belongs.
 */
#include "game/enemies/registry/ActiveEnemyProvider.h"

#include "game/combat/IDeathHandler.h"
#include "game/enemies/IEnemyController.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IsDead.h"

#include <algorithm>

namespace rooftop {

static bool IsAlive(const Ref<IUnit>& unit) { return unit && !IsDead(*unit); }

void ActiveEnemyProvider::ActivateEnemy(IEnemyController& enemy)
{
	if (_controllers.Contains(enemy))
		return;
	IUnit& unit = enemy.Unit();
	Listener& listener = ListenerOf(unit);
	// A dead unit can still be active, but isn't listed as alive and needs no death subscription.
	if (IsAlive(unit))
	{
		_aliveEnemies.emplace_back(unit);
		listener.Dead = unit.DeathHandler().OnDead().Subscribe([this] { RemoveDead(); });
	}
	_controllers.Add(enemy);
}

ActiveEnemyProvider::Listener& ActiveEnemyProvider::ListenerOf(IUnit& unit)
{
	const auto found = std::ranges::find(_listeners, Ref<IUnit>(unit), &Listener::Unit);
	if (found != _listeners.end())
		return *found;
	// Reached once per unit, so one who is enabled again isn't listed twice.
	_allEnemies.emplace_back(unit);
	return _listeners.emplace_back(
		unit, unit.Body().OnUnitDestroyed().Subscribe([this](IUnit& destroyed) { Forget(destroyed); }), Subscription());
}

void ActiveEnemyProvider::DisableEnemy(IEnemyController& enemy)
{
	_controllers.Remove(enemy);
	std::erase(_aliveEnemies, Ref<IUnit>(enemy.Unit()));
	const auto listener = std::ranges::find(_listeners, Ref<IUnit>(enemy.Unit()), &Listener::Unit);
	// Only the death subscription ends; the other stays, so that Forget still runs if he is
	// destroyed while disabled.
	if (listener != _listeners.end())
		listener->Dead = {};
}

void ActiveEnemyProvider::RemoveDead()
{
	// The signal doesn't say who died, so the whole list is checked.
	std::erase_if(_aliveEnemies, [](const Ref<IUnit>& unit) { return !IsAlive(unit); });
}

void ActiveEnemyProvider::Forget(IUnit& unit)
{
	std::erase(_aliveEnemies, Ref<IUnit>(unit));
	std::erase(_allEnemies, Ref<IUnit>(unit));
	std::erase_if(_listeners, [&](const Listener& listener) { return listener.Unit == Ref<IUnit>(unit); });
}

} // namespace rooftop
