#pragma once

namespace rooftop {

struct Cash;

// The end of a campaign mission. The campaign goes on, whether the mission succeeded or not.
class ICampaignService
{
public:
	virtual ~ICampaignService() = default;

	virtual void CompleteLevel() = 0;
	virtual void FailLevel() = 0;

	// Pays the cash of the last reward again, so that the player has it `multiplier` times in all. Answers what was added.
	virtual Cash MultiplyLastRegularCashReward(int multiplier) = 0;
};

} // namespace rooftop
