#pragma once

namespace rooftop {

class ICampaignStatsProvider
{
public:
	virtual ~ICampaignStatsProvider() = default;

	virtual int GetLevelInSession() const = 0; // campaign missions that ended since the start
	virtual void IncrementLevelInSession() = 0;
};

} // namespace rooftop
