#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

class ICampaignMissionService
{
public:
	virtual ~ICampaignMissionService() = default;

	virtual void PlaceMission() = 0;                   // in the city, unless it stands there already
	virtual Flow<> StartMission() = 0;                 // ends when all that comes up at its beginning is over
	virtual Flow<> DestroyMission() = 0;               // what stands in the city for it stays until the player is far away
	virtual void DestroyAllMissionsEnvironments() = 0; // removes at once what still stands of earlier ones
};

class ICampaignMissionCheatService
{
public:
	virtual ~ICampaignMissionCheatService() = default;

	virtual void CompleteCurrentCampaignByCheats() = 0;
};

} // namespace rooftop
