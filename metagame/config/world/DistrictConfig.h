/*
 * Adds the level that unlocks a district to its general info.
 */
#pragma once

#include "base/records/Describe.h"
#include "metagame/info/IDistrictInfo.h"

namespace rooftop {

struct DistrictConfig : IDistrictInfo
{
	int CampaignLevelRequiredForUnlock = 0;

	DESCRIBED(DistrictConfig)
};

} // namespace rooftop
