#include "base/records/ContentReader.h"
#include "base/text/Format.h"
#include "engine/assets/Asset.h"
#include "engine/assets/ContentCheck.h"
#include "game/core/ConfigData.h"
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
		if (!configs->LevelsGeneratorConfig || !configs->LevelsGeneratorConfig->Arenas || !configs->GameConfig
			|| !configs->GameConfig->ArenaSet)
			continue;
		const List<ArenaMissionSet>& sets = configs->LevelsGeneratorConfig->Arenas->ArenaMissionSets;
		for (const ArenaConfig& arena : Records(configs->GameConfig->ArenaSet->Items))
		{
			const auto set = std::ranges::find(sets, arena.ArenaId, &ArenaMissionSet::Arena);
			const auto repeats = [](const ArenaMissionDatabaseEntity& fight) { return fight.LoopType != LoopType::FirstPassOnly; };
			if (set == sets.end() || std::ranges::none_of(set->DatabaseEntities, repeats))
				reader.AddError(sets, Format("The arena {0} needs fights, and one of them must repeat.", arena.ArenaId));
		}
	}
}

const ContentCheck arenaCheck(&CheckArenas);

} // namespace

} // namespace rooftop
