#pragma once

#include "base/records/Describe.h"

namespace rooftop {

struct TextNotificationConfig;

// Portals open by progress, and later also by time.
struct PortalMissionConfig
{
	int CampaignLevelRequired = 0;
	int CampaignPlusSideLevelInterval = 0;        // levels from a portal that was played to the next one
	float AcceptanceDistance = 0;                 // who comes so near has started the mission
	float FailDistance = 0;                       // who goes farther gives it up
	int ActivationTimerCampaignLevelRequired = 0; // from this level on they open by time too
	float ActivationTimerIntervalSeconds = 0;     // of free roaming
	Owned<TextNotificationConfig> ActivationNotificationConfig;

	DESCRIBED(PortalMissionConfig)
};

} // namespace rooftop
