#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

class ICampaignMissionService
{
public:
	virtual ~ICampaignMissionService() = default;

	virtual Flow<> StartMission() = 0;                 // ends as soon as the mission is being played
	virtual Flow<> DestroyMission() = 0;               // what stands in the city for it vanishes a little later
	virtual void DestroyAllMissionsEnvironments() = 0; // removes all of them at once
};

class ICampaignMissionCheatService
{
public:
	virtual ~ICampaignMissionCheatService() = default;

	virtual void CompleteCurrentCampaignByCheats() = 0;
};

} // namespace rooftop
