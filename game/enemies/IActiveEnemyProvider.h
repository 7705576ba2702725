#pragma once

#include "base/Ref.h"
#include "base/events/Collection.h"

#include <span>

namespace rooftop {

class IEnemyController;
class IUnit;

// The enemies that are there. These are live lists: copy them before a loop in which somebody may die.
class IActiveEnemyProvider
{
public:
	virtual ~IActiveEnemyProvider() = default;

	virtual const Collection<Ref<IEnemyController>>& ActiveEnemy() const = 0; // who are enabled, dead or alive
	virtual std::span<const Ref<IUnit>> AliveEnemies() const = 0;
	virtual std::span<const Ref<IUnit>> AllEnemies() const = 0;               // also those who are disabled

	// Called by the enemies themselves.
	virtual void ActivateEnemy(IEnemyController& enemy) = 0;
	virtual void DisableEnemy(IEnemyController& enemy) = 0;
};

} // namespace rooftop
