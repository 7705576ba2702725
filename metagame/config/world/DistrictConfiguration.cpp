/*
 * Answers questions about districts from the game configuration. The lookups by id share
 * GetDistrictConfig, which treats an empty or unknown id as an error. The list of ids is built
 * anew on each call.
 */
#include "metagame/config/world/DistrictConfiguration.h"

#include "base/AssertUtils.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/world/DistrictConfig.h"

namespace rooftop {

int DistrictConfiguration::GetCampaignLevelRequiredForUnlock(DistrictId districtId) const
{
	return GetDistrictConfig(districtId).CampaignLevelRequiredForUnlock;
}

const IDistrictInfo& DistrictConfiguration::GetDistrictInfo(DistrictId districtId) const
{
	// The record derives from IDistrictInfo, so this is the record itself, not a copy.
	return GetDistrictConfig(districtId);
}

std::vector<DistrictId> DistrictConfiguration::GetAllDistrictIds() const
{
	std::vector<DistrictId> ids;
	// The ids keep the order of the configuration.
	for (const DistrictConfig& district : Records(_gameConfigProvider.Get().DistrictSet))
		ids.push_back(district.Id);
	return ids;
}

const DistrictConfig& DistrictConfiguration::GetDistrictConfig(DistrictId districtId) const
{
	// Comes first so that an empty id is reported as a bad argument, not as a missing district.
	AssertUtils::NotEmpty(districtId, "districtId");
	return Found(FindFirst(_gameConfigProvider.Get().DistrictSet, &DistrictConfig::Id, districtId),
		"Can't find {0} with id {1}", "DistrictConfig", districtId);
}

} // namespace rooftop
