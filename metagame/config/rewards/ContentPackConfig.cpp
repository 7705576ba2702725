/*
 * Names the fields of the content pack records and finds the contents of a pack for one rarity.
 */
#include "metagame/config/rewards/ContentPackConfig.h"

#include "metagame/config/Lookup.h"

namespace rooftop {

DESCRIBE(ContentPackDropCountConfig, Count, Weight)
DESCRIBE(ContentPackDropRarityConfig, Rarity, Weight)
DESCRIBE(ContentPackDropConfig, Rarity, ContentDrop)
DESCRIBE(ContentPackConfig, Id, DropAll, DropCountSet, DropRaritySet, DropSet)

ContentPackDropConfig& ContentPackConfig::GetContentPackDropConfig(Rarity rarity) const
{
	// A rarity that can be drawn therefore needs an entry in DropSet.
	return Found(FindSingle(DropSet, &ContentPackDropConfig::Rarity, rarity),
		"Can't find {0} with rarity {1}", "ContentPackDropConfig", rarity);
}

} // namespace rooftop
