/*
 * Gives out a CampaignProgress by value; callers need its full definition.
 */
#pragma once

namespace rooftop {

class CampaignProgress;

class ICampaignProgressProvider
{
public:
	virtual ~ICampaignProgressProvider() = default;

	virtual CampaignProgress Get() const = 0;
};

} // namespace rooftop
