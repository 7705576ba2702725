/*
 * Joins a district's saved state with its configuration and the campaign's progress. The state
 * supplies the id by which the rest is looked up.
 */
#include "metagame/rules/districts/District.h"

#include "base/AssertUtils.h"
#include "metagame/config/world/IDistrictConfiguration.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/state/DistrictSetState.h"

namespace rooftop {

District::District(std::shared_ptr<DistrictState> state, const IDistrictConfiguration& configuration,
	const ICampaignLevelProvider& campaign)
	: _state(std::move(state)), _configuration(&configuration), _campaign(&campaign)
{
	// Checks the member, as the parameter has been moved from.
	AssertUtils::NotNull(_state, "state");
}

DistrictId District::DistrictId() const { return _state->DistrictId; }
const IDistrictInfo& District::DistrictInfo() const { return _configuration->GetDistrictInfo(DistrictId()); }

bool District::IsUnlocked() const
{
	// Reaching the level is enough: a district that requires 5 opens at 5.
	return _campaign->CurrentLevel() >= _configuration->GetCampaignLevelRequiredForUnlock(DistrictId());
}

} // namespace rooftop
