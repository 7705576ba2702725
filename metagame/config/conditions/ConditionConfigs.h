#pragma once

#include "metagame/config/conditions/IConditionConfig.h"

namespace rooftop {

struct CampaignLevelEqualsConditionConfig final : IConditionConfig
{
	int Level = 0;
	bool CountSideMissions = false; // as levels too

	DESCRIBED(CampaignLevelEqualsConditionConfig)
};

struct CampaignLevelGreaterConditionConfig final : IConditionConfig
{
	int RequiredCampaignLevel = 0;
	bool CountSideMissions = false;

	DESCRIBED(CampaignLevelGreaterConditionConfig)
};

} // namespace rooftop
