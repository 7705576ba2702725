#pragma once

#include "base/ids/MissionChainId.h"
#include "metagame/contents/Contents.h"

namespace rooftop {

// The campaign mission that has just ended.
class ICampaignMissionDataProvider
{
public:
	virtual ~ICampaignMissionDataProvider() = default;

	virtual bool IsBoss() const = 0;
	virtual bool HasCompleteScreen() const = 0;
	virtual MissionChainId ChainId() const = 0;
	virtual Contents GetReward(bool isMissionSuccess) const = 0;
};

} // namespace rooftop
