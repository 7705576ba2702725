#pragma once

#include "base/ids/MissionChainId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct CampaignChainOverrideConfig
{
	MissionChainId CampaignMissionChainId;
	bool IsSideMissionsEnabledOnComplete = false; // side missions begin when this chain is completed

	DESCRIBED(CampaignChainOverrideConfig)
};

struct CampaignConfig
{
	// Every chain of the campaign once, in the order in which they are played.
	List<Owned<CampaignChainOverrideConfig>> CampaignChainOverrideSet;

	DESCRIBED(CampaignConfig)
};

} // namespace rooftop
