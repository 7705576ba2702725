/*
 * Answers with the provider's own view of the living enemies and keeps no list here.
 */
#include "game/combat/manager/PlayerCombatManager.h"

#include "base/container/Container.h"
#include "game/enemies/IActiveEnemyProvider.h"

namespace rooftop {

DESCRIBE_DERIVED(PlayerCombatManager, CombatManager)

std::span<const Ref<IUnit>> PlayerCombatManager::EnemyAround() const { return _enemies->AliveEnemies(); }

} // namespace rooftop
