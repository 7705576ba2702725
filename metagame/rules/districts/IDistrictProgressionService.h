#pragma once

#include "base/ids/DistrictId.h"
#include "metagame/info/ProgressionReward.h"

#include <vector>

namespace rooftop {

class Skill;
struct IContent;

// The rewards of a district's track.
class IDistrictProgressionService
{
public:
	virtual ~IDistrictProgressionService() = default;

	virtual std::vector<ProgressionReward> GetAllRewards(DistrictId districtId) const = 0;
	virtual ProgressionReward GetReward(DistrictId districtId, int rewardLevel) const = 0;

	// What was given; null if nothing.
	virtual std::shared_ptr<const IContent> CollectReward(DistrictId districtId, int rewardLevel) = 0;

	virtual void ShowScreen(DistrictId districtId) = 0;
	virtual std::vector<std::shared_ptr<Skill>> GetRandomSkills(int count) const = 0; // to offer at a new level
};

} // namespace rooftop
