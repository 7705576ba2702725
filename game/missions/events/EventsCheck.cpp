/*
 * Reports events that are switched on in the game's configuration but have no mission in any
 * scene. The function is handed to a ContentCheck constant, so nothing here calls it directly.
 */
#include "base/records/ContentReader.h"
#include "engine/assets/Asset.h"
#include "engine/assets/ContentCheck.h"
#include "game/core/ConfigData.h"
#include "game/missions/CampaignMissions.h"
#include "game/missions/FamilyMissions.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/missions/EventMissionSetConfig.h"

#include <algorithm>

namespace rooftop {

namespace {

// One scene with a mission is enough. A chain that exists but is empty doesn't count.
bool HasMissions(const EventMissionDatabase& database, const EventMissionId& event)
{
	return std::ranges::any_of(database.Events, [&](const EventMissionSceneSet& scene) {
		const EventMissionChainDatabaseEntity* missions = database.Find(scene.Scene, event);
		return missions && !missions->EventMissions.IsEmpty();
	});
}

void CheckEvents(const Assets&, const AssetLibrary& loaded, ContentReader& reader)
{
	for (const ConfigData* configs : loaded.All<ConfigData>())
	{
		// The comparison needs both the missions and the set of events, so configurations without
		// either are passed over silently.
		if (!configs->LevelsGeneratorConfig || !configs->LevelsGeneratorConfig->EventMissions || !configs->GameConfig
			|| !configs->GameConfig->EventMissionSet)
			continue;
		// Events that are off may lack missions.
		for (const EventMissionConfig& event : Records(configs->GameConfig->EventMissionSet->Items))
			if (event.IsEnabled && !HasMissions(*configs->LevelsGeneratorConfig->EventMissions, event.EventMissionId))
				reader.AddError(event.IsEnabled, "The event is on and has no missions in EventMissions.json.");
	}
}

const ContentCheck eventsCheck(&CheckEvents);

} // namespace

} // namespace rooftop
