/*
 * Answers each question about the current mission from the campaign if that has an answer, and
 * otherwise from the side missions. The campaign is asked anew in each method, so the answers
 * follow a mission that comes or goes between two calls.
 */
#include "game/missions/campaign/CurrentMission.h"

#include "base/maths/Saturate.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/ISideMissions.h"
#include "game/missions/campaign/CampaignMissionGenerator.h"
#include "game/missions/CampaignMissions.h"
#include "game/missions/FamilyMissions.h"

namespace rooftop {

std::shared_ptr<const IMissionInfo> CurrentMission::CurrentMissionInfo() const
{
	auto mission = _campaign.CurrentMissionInfo();
	return mission ? mission : _side.CurrentMissionInfo();
}

Ref<IMissionLoop> CurrentMission::CurrentMissionLoop() const
{
	const Ref<IMissionLoop> loop = _campaignLoop.CurrentMissionLoop();
	return loop ? loop : _sideLoop.CurrentMissionLoop();
}

const IMissionChainDatabaseEntry* CurrentMission::GetCurrentMissionData() const
{
	if (const IMissionChainDatabaseEntry* chain = _campaign.CurrentChain())
		return chain;
	return _sideData.CurrentChain();
}

int CurrentMission::GetCurrentMissionIndex() const
{
	// The campaign's index counts from 0 and is given out from 1, so 0 becomes 1. The largest int
	// stays as it is instead of overflowing.
	return SaturatedAdd(_campaign.CurrentChain() ? _campaign.CurrentMissionIndex() : _sideData.CurrentMissionIndex(), 1);
}

} // namespace rooftop
