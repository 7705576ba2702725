/*
 * Answers questions about a campaign level from one flat list of missions. The first call of Find
 * fills the list by PutInOrder, which lines up the chains, and Add, which appends their missions
 * and counts them by the chain's LoopType. Later calls reuse list and counts, so a change of the
 * order has no effect on them. The entries are pointers into the configuration, which must stay
 * unchanged in memory.
 */
#include "game/missions/campaign/CampaignMissionDatabaseProvider.h"

#include "base/sequences/IEnumerableExtensions.h"
#include "game/missions/CampaignMissions.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/missions/CampaignConfig.h"
#include "metagame/config/missions/ICampaignConfiguration.h"

namespace rooftop {

const CampaignMissionDatabaseProvider::Mission& CampaignMissionDatabaseProvider::Find(int level) const
{
	if (_levels.empty())
		PutInOrder();
	// The level may lie beyond the end of the list; the LoopType of each entry tells which
	// missions can come again.
	return IEnumerableExtensions::GetElementInLoop(_levels, level,
		[](const Mission& mission) { return mission.Entry->LoopType; });
}

const SceneId& CampaignMissionDatabaseProvider::GetSceneId(int level) const { return Find(level).Scene->Scene; }

bool CampaignMissionDatabaseProvider::HasNextMissionInChain(int level) const
{
	const Mission& mission = Find(level);
	// The index counts from 0: in a chain of 5 the last mission has 4, and 4 + 1 < 5 fails.
	return mission.Index + 1 < mission.Chain->MissionCount();
}

int CampaignMissionDatabaseProvider::GetMissionIndex(int level) const
{
	// Must come first, because Find also fills the two counts used below.
	const Mission& mission = Find(level);
	// The second condition also keeps the division below from meeting a zero.
	if (level <= _firstPassOnlyCount || _anyCount == 0)
		return mission.Index;
	// With counts of 10 and 4, level 16 in a chain of 4 missions adds 4 * (6 / 4) = 4 to the
	// index, as the division drops the remainder.
	return mission.Index + mission.Chain->MissionCount() * ((level - _firstPassOnlyCount) / _anyCount);
}

std::vector<const CampaignMissionChain*> CampaignMissionDatabaseProvider::GetAllChains() const
{
	std::vector<const CampaignMissionChain*> chains;
	for (const CampaignChainOverrideConfig& next : Records(_order.CampaignChainOverrideSet()))
		chains.push_back(&GetChain(next.CampaignMissionChainId));
	return chains;
}

std::vector<const CampaignMissionChain*> CampaignMissionDatabaseProvider::GetAllDebugChains() const
{
	std::vector<const CampaignMissionChain*> chains;
	for (const CampaignMissionChain& chain : Records(_missions.CampaingMissions->DebugChains))
		chains.push_back(&chain);
	return chains;
}

const CampaignMissionChain& CampaignMissionDatabaseProvider::GetChain(const MissionChainId& id) const
{
	const auto isIt = [&](const CampaignMissionChain& chain) { return chain.ChainId() == id; };
	return Found(FindFirst(_missions.CampaingMissions->Chains, isIt), "Can't find {0} with id {1}", "CampaignMissionChain", id);
}

void CampaignMissionDatabaseProvider::PutInOrder() const
{
	// The debug chains replace the campaign instead of extending it, and never enable side
	// missions.
	if (_missions.CampaingMissions->EnableDebug)
		for (const CampaignMissionChain* chain : GetAllDebugChains())
			Add(*chain, false);
	else
		for (const CampaignChainOverrideConfig& next : Records(_order.CampaignChainOverrideSet()))
			Add(GetChain(next.CampaignMissionChainId), next.IsSideMissionsEnabledOnComplete);
}

void CampaignMissionDatabaseProvider::Add(const CampaignMissionChain& chain, bool isSideMissionsEnabledOnComplete) const
{
	// Runs on across the scenes of the chain: scenes with 3 and 2 missions give 0 to 4. After the
	// loops it is the number of missions added.
	int index = 0;
	for (const SceneMissionSet& scene : chain.Levels)
		for (const MissionDatabaseEntry& entry : Records(scene.MissionDatabaseEntries))
			_levels.push_back({&entry, &scene, &chain, index++, isSideMissionsEnabledOnComplete});
	// A chain with another LoopType counts in neither sum, though its missions are in the list.
	if (chain.LoopType == LoopType::FirstPassOnly)
		_firstPassOnlyCount += index;
	if (chain.LoopType == LoopType::Any)
		_anyCount += index;
}

} // namespace rooftop
