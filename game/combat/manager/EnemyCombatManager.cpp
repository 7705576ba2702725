/*
 * Points an enemy at the common storage of targets, and interrupts its active skills whenever a
 * target is removed there.
 */
#include "game/combat/manager/EnemyCombatManager.h"

#include "base/container/Container.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/enemies/IBotTargetsStorage.h"
#include "game/skills/IActiveSkillsManager.h"

namespace rooftop {

DESCRIBE_DERIVED(EnemyCombatManager, CombatManager)

void EnemyCombatManager::Construct(IBotTargetsStorage& targets, IActiveEnemyProvider& enemies)
{
	_targets = &targets;
	_enemies = &enemies;
	_targetRemoved = targets.OnTargetRemove().Subscribe([this] {
		// A target may go before Build has run, when ActiveSkills would still throw.
		if (IsBuilt())
			ActiveSkills().InterruptAll();
	});
}

std::span<const Ref<IUnit>> EnemyCombatManager::EnemyAround() const { return _targets->Targets(); }
std::span<const Ref<IUnit>> EnemyCombatManager::Allies() const { return _enemies->AliveEnemies(); }

} // namespace rooftop
