#pragma once

#include "base/records/Describe.h"

namespace rooftop {

struct CampaignStatsState
{
	int LevelInSession = 0; // levels played since the start; set to 0 whenever the game is loaded

	DESCRIBED(CampaignStatsState)
};

} // namespace rooftop
