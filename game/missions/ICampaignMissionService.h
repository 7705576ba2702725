#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

class ICampaignMissionService
{
public:
	virtual ~ICampaignMissionService() = default;

	virtual Flow<> StartMission() = 0;                 // ends when it is being played
	virtual Flow<> DestroyMission() = 0;               // what stands there goes a little later
	virtual void DestroyAllMissionsEnvironments() = 0; // at once
};

class ICampaignMissionCheatService
{
public:
	virtual ~ICampaignMissionCheatService() = default;

	virtual void CompleteCurrentCampaignByCheats() = 0;
};

} // namespace rooftop
