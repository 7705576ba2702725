/*
 * Reads content packs from the current game config and makes the weighted draws for them. Count
 * and rarity are drawn by separate calls, and the drawn rarity can then be passed to
 * GetContentDrop to get the contents to choose from.
 */
#include "metagame/config/rewards/ContentPackConfiguration.h"

#include "base/sequences/IEnumerableExtensions.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/rewards/ContentPackConfig.h"

namespace rooftop {

namespace {

// Serves both kinds of choices, as each has a Weight. The result refers into the list, and the
// callers copy one field out of it at once.
template<class Choice>
const Choice& PickByWeight(const List<Choice>& choices, IRandomService& random)
{
	auto weightOf = [](const Choice& choice) { return choice.Weight; };
	const Choice* picked = IEnumerableExtensions::SelectWeightedRandom(choices, weightOf, random);
	// Turns a draw without a result into an error, so that the callers need no check for null.
	if (!picked)
		throw InvalidOperationException("A weight is below 0");
	return *picked;
}

} // namespace

bool ContentPackConfiguration::ShouldDropAll(ContentPackId packId) const
{
	return GetContentPackConfig(packId).DropAll;
}

int ContentPackConfiguration::GetDropCount(ContentPackId packId, IRandomService& random) const
{
	return PickByWeight(GetContentPackConfig(packId).DropCountSet, random).Count;
}

Rarity ContentPackConfiguration::GetDropRarity(ContentPackId packId, IRandomService& random) const
{
	return PickByWeight(GetContentPackConfig(packId).DropRaritySet, random).Rarity;
}

std::vector<std::pair<const ContentDropData*, Rarity>> ContentPackConfiguration::GetContentDrop(
	ContentPackId packId) const
{
	// The pointers lead into the config and are good for as long as its records live. Two drops
	// with 2 and 3 contents give 5 pairs.
	std::vector<std::pair<const ContentDropData*, Rarity>> all;
	for (const ContentPackDropConfig& drop : Records(GetContentPackConfig(packId).DropSet))
		for (const ContentDropData& content : Records(drop.ContentDrop))
			all.emplace_back(&content, drop.Rarity);
	return all;
}

const List<Owned<ContentDropData>>& ContentPackConfiguration::GetContentDrop(ContentPackId packId,
	Rarity rarity) const
{
	// Two lookups in a row, first the pack and then the rarity. The list is the config's own and
	// not a copy.
	return GetContentPackConfig(packId).GetContentPackDropConfig(rarity).ContentDrop;
}

const ContentPackConfig& ContentPackConfiguration::GetContentPackConfig(ContentPackId packId) const
{
	AssertUtils::NotEmpty(packId, "contentPackId");
	return Found(FindFirst(_provider.Get().ContentPackSet, &ContentPackConfig::Id, packId),
		"Can't find {0} with id {1}", "ContentPackConfig", packId);
}

} // namespace rooftop
