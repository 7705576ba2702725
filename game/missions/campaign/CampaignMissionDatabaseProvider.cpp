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
	return IEnumerableExtensions::GetElementInLoop(_levels, level,
		[](const Mission& mission) { return mission.Entry->LoopType; });
}

const SceneId& CampaignMissionDatabaseProvider::GetSceneId(int level) const { return Find(level).Scene->Scene; }

bool CampaignMissionDatabaseProvider::HasNextMissionInChain(int level) const
{
	const Mission& mission = Find(level);
	return mission.Index + 1 < mission.Chain->MissionCount();
}

int CampaignMissionDatabaseProvider::GetMissionIndex(int level) const
{
	const Mission& mission = Find(level);
	if (level <= _firstPassOnlyCount || _anyCount == 0)
		return mission.Index;
	return mission.Index + mission.Chain->MissionCount() * ((level - _firstPassOnlyCount) / _anyCount);
}

void CampaignMissionDatabaseProvider::PutInOrder() const
{
	const CampaignMissionDatabase& campaign = *_missions.CampaingMissions;
	if (campaign.EnableDebug)
		for (const CampaignMissionChain& chain : Records(campaign.DebugChains))
			Add(chain, false);
	else
		for (const CampaignChainOverrideConfig& next : Records(_order.CampaignChainOverrideSet()))
		{
			const auto isNext = [&](const CampaignMissionChain& chain) { return chain.ChainId() == next.CampaignMissionChainId; };
			Add(Found(FindFirst(campaign.Chains, isNext), "Can't find {0} with id {1}", "CampaignMissionChain",
					next.CampaignMissionChainId),
				next.IsSideMissionsEnabledOnComplete);
		}
}

void CampaignMissionDatabaseProvider::Add(const CampaignMissionChain& chain, bool isSideMissionsEnabledOnComplete) const
{
	int index = 0;
	for (const SceneMissionSet& scene : chain.Levels)
		for (const MissionDatabaseEntry& entry : Records(scene.MissionDatabaseEntries))
			_levels.push_back({&entry, &scene, &chain, index++, isSideMissionsEnabledOnComplete});
	if (chain.LoopType == LoopType::FirstPassOnly)
		_firstPassOnlyCount += index;
	if (chain.LoopType == LoopType::Any)
		_anyCount += index;
}

} // namespace rooftop
