/*
 * Registers enemies as they are enabled and disabled, and hands out views of its own lists rather
 * than copies.
 */
#pragma once

#include "game/enemies/IActiveEnemyProvider.h"

#include <vector>

namespace rooftop {

class ActiveEnemyProvider final : public IActiveEnemyProvider
{
public:
	const Collection<Ref<IEnemyController>>& ActiveEnemy() const override { return _controllers; }
	// Points into the vector, so it mustn't be kept across an activation, a death, a disabling or
	// a destruction.
	std::span<const Ref<IUnit>> AliveEnemies() const override { return _aliveEnemies; }
	std::span<const Ref<IUnit>> AllEnemies() const override { return _allEnemies; }

	void ActivateEnemy(IEnemyController& enemy) override;
	void DisableEnemy(IEnemyController& enemy) override;

private:
	struct Listener
	{
		Ref<IUnit> Unit;
		// Held from the first activation until Forget removes the entry.
		Subscription Destroyed;
		Subscription Dead; // while he is active
	};

	Listener& ListenerOf(IUnit& unit);
	void RemoveDead();
	void Forget(IUnit& unit);

	Collection<Ref<IEnemyController>> _controllers;
	std::vector<Ref<IUnit>> _aliveEnemies;
	std::vector<Ref<IUnit>> _allEnemies;
	std::vector<Listener> _listeners; // for all enemies
};

} // namespace rooftop
