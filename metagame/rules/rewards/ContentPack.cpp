/*
 * Draws the items of a content pack. A pack is either dropped whole, or drawn one by one: first a
 * rarity, then a weighted choice among the entries of that rarity that match nothing drawn so far.
 */
#include "metagame/rules/rewards/ContentPack.h"

#include "base/AssertUtils.h"
#include "base/sequences/IEnumerableExtensions.h"
#include "metagame/config/rewards/IContentPackConfiguration.h"
#include "metagame/contents/ContentDropData.h"

#include <algorithm>

namespace rooftop {

ContentPack::ContentPack(ContentPackId id, const IContentPackConfiguration& configuration,
	IRandomService& random)
	: _id(id), _configuration(configuration), _random(random)
{
	AssertUtils::NotEmpty(id, "id");
}

std::vector<ContentItem> ContentPack::DropContent() const
{
	if (_configuration.ShouldDropAll(_id))
		return DropAll();

	std::vector<ContentItem> items;
	// Kept across rarities, so a content that came out under one rarity also bars its match under
	// another.
	std::vector<const IContent*> dropped;
	// The count is drawn once, before the first item. Zero or less gives an empty result.
	for (int left = _configuration.GetDropCount(_id, _random); left > 0; --left)
	{
		Rarity rarity = _configuration.GetDropRarity(_id, _random);
		// Built anew for each draw, since the rarity may differ and `dropped` has grown. If a
		// rarity has three entries and one was dropped, the next draw of it weighs the two that
		// are left, unless they match too.
		std::vector<const ContentDropData*> candidates;
		for (const Owned<ContentDropData>& candidate : _configuration.GetContentDrop(_id, rarity))
			if (std::ranges::none_of(dropped, [&](auto* content) { return content->IsMatch(*candidate->Content); }))
				candidates.push_back(candidate.Get());

		const ContentDropData* picked = *IEnumerableExtensions::SelectWeightedRandom(candidates,
			[](const ContentDropData* candidate) { return candidate->Weight; }, _random);
		// Cloned, so that the item has its own content and the configuration keeps the entry for
		// later draws.
		items.emplace_back(picked->Content->Clone(), rarity, true);
		dropped.push_back(picked->Content.Get());
	}
	return items;
}

std::vector<ContentItem> ContentPack::DropAll() const
{
	std::vector<ContentItem> items;
	for (const auto& [entry, rarity] : _configuration.GetContentDrop(_id))
		items.emplace_back(entry->Content->Clone(), rarity, true);
	return items;
}

} // namespace rooftop
