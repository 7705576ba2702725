#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

class ICampaignMissionService
{
public:
	virtual ~ICampaignMissionService() = default;

	virtual Flow<> StartMission() = 0;
	virtual Flow<> DestroyMission() = 0;                // what stands there goes a little later
	virtual void DestroyAllMissionsEnvironments() = 0;  // at once
};

} // namespace rooftop
