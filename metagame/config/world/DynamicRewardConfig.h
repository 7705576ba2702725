#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Nothing reads these values; they travel with the configuration.
struct DynamicRewardConfig
{
	int BaseRevenue = 0;
	float BaseRevenueMultiplier = 0;
	int CaseBaseRevenue = 0;
	int BossCaseBaseRevenue = 0;
	List<int> BaseCaseDropChance;
	List<int> BossCaseDropChance;

	DESCRIBED(DynamicRewardConfig)
};

} // namespace rooftop
