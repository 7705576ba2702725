/*
 * Names the fields of each metric, to go with the `DESCRIBED` line in its struct.
 */
#include "metagame/rules/metrics/IGameMetric.h"

namespace rooftop {

DESCRIBE(CompleteMissionMetric, MissionFamily, MissionType, HasRewardScreen, DistrictId)
DESCRIBE(KillEnemyMetric, DistrictId)
DESCRIBE(OpenLootBoxMetric, LootBoxType, DistrictId)
DESCRIBE(CompleteArenaMetric, ArenaId)
DESCRIBE(CharacterSkinProgressionRewardCollectedMetric, CharacterSkinId)

} // namespace rooftop
