#pragma once

#include "base/ids/InterstitialPlacementName.h"
#include "base/records/Describe.h"

namespace rooftop {

struct PlacementOverrideConfig
{
	InterstitialPlacementName PlacementName;
	int CampaignLevelRequired = 0;
	bool ShowInBattle = true;

	DESCRIBED(PlacementOverrideConfig)
};

// When interstitials may be shown. A placement with an override follows that one alone.
struct InterstitialAvailabilityConfig
{
	int CampaignLevelRequired = 0;
	bool ShowInBattle = true;
	List<Owned<PlacementOverrideConfig>> PlacementOverrides;

	DESCRIBED(InterstitialAvailabilityConfig)
};

} // namespace rooftop
