/*
 * Checks loaded content for camps that promise suitcases of a rarity for which the game config has
 * no suitcase, and reports an error at each such rarity.
 */
#include "base/records/ContentReader.h"
#include "base/text/Format.h"
#include "engine/assets/Asset.h"
#include "engine/assets/ContentCheck.h"
#include "game/core/ConfigData.h"
#include "game/missions/CampaignMissions.h"
#include "game/missions/FamilyMissions.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/world/SuitcaseConfig.h"

namespace rooftop {

namespace {

// The winner of a camp gets the suitcases that it names, so each of them must exist.
void CheckCamps(const Assets&, const AssetLibrary& loaded, ContentReader& reader)
{
	for (const ConfigData* configs : loaded.All<ConfigData>())
	{
		// Each of these may be absent, and without all three there is nothing to compare.
		if (!configs->LevelsGeneratorConfig || !configs->LevelsGeneratorConfig->DazuCamps || !configs->GameConfig)
			continue;
		for (const DazuCampMissionSceneSet& set : configs->LevelsGeneratorConfig->DazuCamps->DazuCamps)
			for (const DazuCampMissionDatabaseEntity& camp : set.DatabaseEntities)
				for (const Rarity& rarity : camp.Suitcases)
					if (!FindFirst(configs->GameConfig->SuitcaseConfig, &SuitcaseConfig::SuitcaseRarity, rarity))
						reader.AddError(rarity, Format("There is no {0} suitcase.", rarity));
	}
}

// Hands the function over to the content checks. Nothing else refers to it, so without this object
// no camp would be checked.
const ContentCheck campsCheck(&CheckCamps);

} // namespace

} // namespace rooftop
