#pragma once

#include "base/records/Describe.h"

namespace rooftop {

struct IContent;

struct CampaignProgressState
{
	int CurrentLevel = 1; // to be played next
	List<Owned<IContent>> LastCompletedLevelLoot = Empty;
	bool IsLastCompletedLevelBoss = false;

	DESCRIBED(CampaignProgressState)
};

} // namespace rooftop
