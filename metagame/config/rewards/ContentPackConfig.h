#pragma once

#include "base/ids/ContentPackId.h"
#include "metagame/contents/ContentDropData.h"
#include "metagame/contents/Rarity.h"

namespace rooftop {

struct ContentPackDropCountConfig
{
	int Count = 0; // of items
	int Weight = 0;

	DESCRIBED(ContentPackDropCountConfig)
};

struct ContentPackDropRarityConfig
{
	rooftop::Rarity Rarity = rooftop::Rarity::None;
	int Weight = 0;

	DESCRIBED(ContentPackDropRarityConfig)
};

// What an item of this rarity may be.
struct ContentPackDropConfig
{
	rooftop::Rarity Rarity = rooftop::Rarity::None;
	List<Owned<ContentDropData>> ContentDrop = Empty;

	DESCRIBED(ContentPackDropConfig)
};

// A reward that is drawn: first how many items, then for each item a rarity and one of the contents of that
// rarity. The higher its weight, the more often something is drawn.
struct ContentPackConfig
{
	ContentPackId Id;
	bool DropAll = false; // nothing is drawn: the pack gives all its contents
	List<ContentPackDropCountConfig> DropCountSet = Empty;
	List<ContentPackDropRarityConfig> DropRaritySet = Empty;
	List<Owned<ContentPackDropConfig>> DropSet = Empty; // where it draws, one for each rarity

	ContentPackDropConfig& GetContentPackDropConfig(Rarity rarity) const;

	DESCRIBED(ContentPackConfig)
};

} // namespace rooftop
