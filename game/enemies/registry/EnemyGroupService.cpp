/*
 * Answers questions about a group by going through the active enemies on each call, so there is no
 * list of groups to keep up to date.
 */
#include "game/enemies/registry/EnemyGroupService.h"

#include "game/enemies/IActiveEnemyProvider.h"
#include "game/enemies/IEnemyController.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"

#include <algorithm>

namespace rooftop {

std::vector<Ref<IUnit>> EnemyGroupService::Get(EnemyGroupId groupId) const
{
	std::vector<Ref<IUnit>> units;
	// Dead units are included while their controllers are active; a caller who wants the living
	// has to filter.
	for (const Ref<IEnemyController>& enemy : _enemies.ActiveEnemy())
		if (enemy->EnemyGroup() == groupId)
			units.emplace_back(enemy->Unit());
	return units;
}

bool EnemyGroupService::IsFighting(EnemyGroupId groupId) const
{
	return std::ranges::any_of(_enemies.ActiveEnemy(), [&](const Ref<IEnemyController>& enemy) {
		return enemy && enemy->EnemyGroup() == groupId && enemy->Unit().State().HasAgro();
	});
}

} // namespace rooftop
