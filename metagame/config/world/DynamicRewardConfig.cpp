/*
 * Describes the fields of the dynamic reward record, lists of chances included.
 */
#include "metagame/config/world/DynamicRewardConfig.h"

namespace rooftop {

DESCRIBE(DynamicRewardConfig, BaseRevenue, BaseRevenueMultiplier, CaseBaseRevenue, BossCaseBaseRevenue,
	BaseCaseDropChance, BossCaseDropChance)

} // namespace rooftop
