#include "game/enemies/EnemyBehaviourConfig.h"

namespace rooftop {

DESCRIBE(EnemyBehaviourConfig, GroupId, AttackSeriesCooldown)

} // namespace rooftop
