/*
 * Lists the fields of the campaign's records and checks that there is something to play. The
 * constructor of `LevelsGeneratorConfig` gives the other families empty databases, so that readers
 * find an object there, and leaves `CampaingMissions` null, the field that has the `Needed` rule.
 */
#include "game/missions/CampaignMissions.h"

#include "base/Errors.h"
#include "engine/assets/ContentRule.h"
#include "game/missions/FamilyMissions.h"
#include "game/units/UnitPreset.h"
#include "metagame/config/Lookup.h"
#include "metagame/contents/IContent.h"

namespace rooftop {

DESCRIBE(MissionDatabaseEntry, Name, LoopType, RegularReward, MetaGameType, MissionPrefabs, MissionPoints, IndicatorType,
	AlternativeIndicatorType)
DESCRIBE(SceneMissionSet, Scene, MissionDatabaseEntries)
DESCRIBE(CampaignMissionChain, Name, LoopType, Levels)
DESCRIBE(CampaignMissionDatabase, Chains, EnableDebug, DebugChains)
DESCRIBE(LevelsGeneratorConfig, BaseAvailableUnits, CampaingMissions, Encounters, DazuCamps, Portals, SideMissions, Arenas,
	EventMissions)
RULE(LevelsGeneratorConfig, CampaingMissions, Needed())

LevelsGeneratorConfig::LevelsGeneratorConfig()
	: Encounters(std::make_shared<EncounterMissionDatabase>()), DazuCamps(std::make_shared<DazuCampMissionDatabase>()),
	  Portals(std::make_shared<PortalMissionDatabase>()), SideMissions(std::make_shared<SideMissionDatabase>()),
	  Arenas(std::make_shared<ArenaMissionDatabase>()), EventMissions(std::make_shared<EventMissionDatabase>())
{
}

void CampaignMissionDatabase::Check() const
{
	// Only the list in use counts: with `EnableDebug` on, missions in `Chains` do not help. One
	// chain with a mission is enough, and empty chains beside it are accepted.
	for (const CampaignMissionChain& chain : Records(EnableDebug ? DebugChains : Chains))
		if (chain.MissionCount() > 0)
			return;
	throw ConfigurationException("A campaign needs missions.");
}

int CampaignMissionChain::MissionCount() const
{
	int count = 0;
	// Scenes with 2, 0 and 3 entries give 5; a chain without scenes gives 0.
	for (const SceneMissionSet& scene : Levels)
		count += scene.MissionDatabaseEntries.Count();
	return count;
}

} // namespace rooftop
