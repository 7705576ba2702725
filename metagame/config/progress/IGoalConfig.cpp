/*
 * Registers the goal types with their members and defines the base's pure virtual destructor,
 * which the destructors of the derived goals call.
 */
#include "metagame/config/progress/IGoalConfig.h"

namespace rooftop {

DESCRIBE(IGoalConfig, Target)
DESCRIBE_DERIVED(CompleteMissionGoalConfig, IGoalConfig, IncludeFamily)
DESCRIBE_DERIVED(CompleteArenaGoalConfig, IGoalConfig, IncludeArenaIds)
DESCRIBE_DERIVED(KillEnemyGoalConfig, IGoalConfig)
DESCRIBE_DERIVED(OpenLootBoxGoalConfig, IGoalConfig, LootBoxType, DistrictId)

IGoalConfig::~IGoalConfig() = default;

} // namespace rooftop
