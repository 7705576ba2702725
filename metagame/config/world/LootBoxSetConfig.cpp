/*
 * Describes the loot box records, from one box up to the whole set.
 */
#include "metagame/config/world/LootBoxSetConfig.h"

namespace rooftop {

DESCRIBE(LootBoxRewardConfig, LootBoxType, Reward)
DESCRIBE(LootBoxSceneRewardConfig, SceneId, Rewards)
DESCRIBE(LootBoxSetConfig, LootBoxSceneRewardConfigSet, LootBoxTypesLockedByDistrictLocker)

} // namespace rooftop
