/*
 * Checks loaded content for two rules about arenas: an arena of the game configuration has a set
 * of fights of which at least one repeats, and a gate in a scene names its arena. Both functions
 * return nothing and report to the reader; the ContentCheck constants at the end take them up.
 */
#include "base/records/ContentReader.h"
#include "base/text/Format.h"
#include "engine/assets/Asset.h"
#include "engine/assets/ContentCheck.h"
#include "engine/assets/WrittenObject.h"
#include "engine/scene/SceneTemplate.h"
#include "game/core/ConfigData.h"
#include "game/interactions/IArenaEntrance.h"
#include "game/missions/CampaignMissions.h"
#include "game/missions/FamilyMissions.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/missions/ArenaConfig.h"
#include "metagame/config/missions/ArenaSetConfig.h"

#include <algorithm>

namespace rooftop {

namespace {

// A player who has won all fights of an arena needs one that repeats.
void CheckArenas(const Assets&, const AssetLibrary& loaded, ContentReader& reader)
{
	for (const ConfigData* configs : loaded.All<ConfigData>())
	{
		// Both the fights and the list of arenas are needed for the comparison, so a ConfigData
		// that lacks either is passed over.
		if (!configs->LevelsGeneratorConfig || !configs->LevelsGeneratorConfig->Arenas || !configs->GameConfig
			|| !configs->GameConfig->ArenaSet)
			continue;
		const List<ArenaMissionSet>& sets = configs->LevelsGeneratorConfig->Arenas->ArenaMissionSets;
		for (const ArenaConfig& arena : Records(configs->GameConfig->ArenaSet->Items))
		{
			const auto set = std::ranges::find(sets, arena.ArenaId, &ArenaMissionSet::Arena);
			const auto repeats = [](const ArenaMissionDatabaseEntity& fight) { return fight.LoopType != LoopType::FirstPassOnly; };
			// The test for the end must come first, since there is no set to look into otherwise.
			// An empty set of fights is reported too, because none_of is true for it.
			if (set == sets.end() || std::ranges::none_of(set->DatabaseEntities, repeats))
				reader.AddError(sets, Format("The arena {0} needs fights, and one of them must repeat.", arena.ArenaId));
		}
	}
}

// The template of gates names no arena. Each gate of a scene must.
void CheckGates(const Assets&, const AssetLibrary& loaded, ContentReader& reader)
{
	for (const Asset& scene : loaded.Assets)
		if (scene.Kind == &RecordOf<SceneTemplate>::Info)
			for (const IArenaEntrance* gate : scene.Object->FindAllInChildren<IArenaEntrance>())
			{
				// Cuts the scene's name and one separator off the path, as FindWritten gets the
				// scene separately. For a scene named Town, the first 5 characters go.
				const std::string path = dynamic_cast<const Component&>(*gate).Object().Path().substr(scene.Name.size() + 1);
				if (gate->Arena().IsMissingOrEmpty())
					reader.Refuse(*FindWritten(loaded, scene, path).front(), "This gate needs the ArenaId of the arena behind it.");
			}
}

const ContentCheck arenaCheck(&CheckArenas);
const ContentCheck gatesCheck(&CheckGates);

} // namespace

} // namespace rooftop
