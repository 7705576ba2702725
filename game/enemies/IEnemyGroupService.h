#pragma once

#include "base/Ref.h"
#include "game/enemies/EnemyGroupId.h"

#include <vector>

namespace rooftop {

class IUnit;

class IEnemyGroupService
{
public:
	virtual ~IEnemyGroupService() = default;

	// The enemies of the group that are enabled, dead or alive.
	virtual std::vector<Ref<IUnit>> Get(EnemyGroupId groupId) const = 0;

	virtual bool IsFighting(EnemyGroupId groupId) const = 0; // at least one of them
};

} // namespace rooftop
