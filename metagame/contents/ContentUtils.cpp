/*
 * Splits off the resource items, sums them by kind and puts the sums back at the end: cash 5, a
 * gadget and cash 3 become the gadget and cash 8.
 */
#include "metagame/contents/ContentUtils.h"

#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/ResourceUtils.h"

#include <algorithm>

namespace rooftop {

namespace {

// Null for an item without content too, which therefore stays among the non-resources.
const IResource* ResourceOf(const ContentItem& item)
{
	auto* content = dynamic_cast<const ResourceContent*>(item.Content.Get());
	return content ? content->Resource.Get() : nullptr;
}

} // namespace

std::vector<ContentItem> ContentUtils::AppendItemsByContentType(std::vector<ContentItem> contentSet)
{
	// Stable, so that the search below meets the first item of a kind first.
	auto resourceItems = std::stable_partition(contentSet.begin(), contentSet.end(),
		[](const ContentItem& item) { return !ResourceOf(item); });

	List<Owned<IResource>> resources;
	// Cloned, because the items go on owning their resources.
	for (auto item = resourceItems; item != contentSet.end(); ++item)
		resources.Add(ResourceOf(*item)->Clone());

	std::vector<ContentItem> sums;
	for (Owned<IResource>& sum : ResourceUtils::AppendResources(resources, {}))
	{
		// Relies on each sum matching an item it came from.
		const ContentItem& first = *std::find_if(resourceItems, contentSet.end(),
			[&](const ContentItem& item) { return ResourceOf(item)->IsMatch(*sum); });
		sums.emplace_back(Make<ResourceContent>(std::move(sum)), first.Rarity, first.IsHide);
	}
	// Only now, as the search and the reference to the first item read this tail.
	contentSet.erase(resourceItems, contentSet.end());
	std::ranges::move(sums, std::back_inserter(contentSet));
	return contentSet;
}

} // namespace rooftop
