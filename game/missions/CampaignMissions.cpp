#include "game/missions/CampaignMissions.h"

#include "metagame/contents/IContent.h"

namespace rooftop {

DESCRIBE(MissionDatabaseEntry, Name, LoopType, RegularReward, MetaGameType, MissionPrefabs, MissionPoints, IndicatorType,
	AlternativeIndicatorType)
DESCRIBE(SceneMissionSet, Scene, MissionDatabaseEntries)
DESCRIBE(CampaignMissionChain, Name, LoopType, Levels)
DESCRIBE(CampaignMissionDatabase, Chains, EnableDebug, DebugChains)
DESCRIBE(LevelsGeneratorConfig, CampaingMissions)

int CampaignMissionChain::MissionCount() const
{
	int count = 0;
	for (const SceneMissionSet& scene : Levels)
		count += scene.MissionDatabaseEntries.Count();
	return count;
}

} // namespace rooftop
