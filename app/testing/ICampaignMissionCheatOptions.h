#pragma once

namespace rooftop {

// For whoever needs another place in the campaign.
class ICampaignMissionCheatOptions
{
public:
	virtual ~ICampaignMissionCheatOptions() = default;

	virtual void SetCampaignLevel(int campaignLevel) = 0; // at once, also in the middle of a mission
	virtual void CompleteCampaignLevel() = 0;             // as if won
};

} // namespace rooftop
