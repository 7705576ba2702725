/*
 * Looks up the suitcase record of a rarity in the game configuration.
 */
#include "metagame/config/world/SuitcaseConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/world/SuitcaseConfig.h"

namespace rooftop {

const ISuitcaseInfo& SuitcaseConfiguration::GetInfo(Rarity suitcaseRarity) const
{
	const List<Owned<SuitcaseConfig>>& suitcases = _gameConfigProvider.Get().SuitcaseConfig;
	// The first entry of the rarity counts. Without one this is an error, not a default.
	return Found(FindFirst(suitcases, &SuitcaseConfig::SuitcaseRarity, suitcaseRarity),
		"Can't find {0} for rarity {1}", "SuitcaseConfig", suitcaseRarity);
}

} // namespace rooftop
