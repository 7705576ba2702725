/*
 * Describes the record of an environment bound to campaign levels.
 */
#include "metagame/config/world/EnvironmentByCampaignLevelConfig.h"

namespace rooftop {

DESCRIBE(EnvironmentByCampaignLevelConfig, SpawnAtCampaignLevel, DespawnAtCampaignLevel, SceneId,
	EnvironmentId, Position)

} // namespace rooftop
