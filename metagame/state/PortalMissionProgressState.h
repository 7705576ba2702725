#pragma once

#include "base/records/Describe.h"

namespace rooftop {

struct PortalMissionProgressState
{
	bool HasActiveMission = false;
	int LastActivatedMissionIndex = -1;            // -1 before the first
	int ActivatedMissionsCount = 0;
	int CampaignPlusSideLevelLastPortalPlayed = 0; // when the last one ended; 0 is never
	int CompletedMissionsCount = 0;

	DESCRIBED(PortalMissionProgressState)
};

} // namespace rooftop
