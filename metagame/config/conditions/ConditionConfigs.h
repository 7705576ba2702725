#pragma once

#include "metagame/config/conditions/IConditionConfig.h"
#include "metagame/contents/IUniqueContent.h"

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

struct HasUniqueContentObtainedConditionConfig final : IConditionConfig
{
	Owned<IUniqueContent> Content;
	bool ReturnTrueIfNotObtained = false; // asks the opposite

	DESCRIBED(HasUniqueContentObtainedConditionConfig)
};

} // namespace rooftop
