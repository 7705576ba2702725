#pragma once

#include "metagame/contents/ContentItem.h"

#include <vector>

namespace rooftop {

struct ContentUtils
{
	// What isn't a resource, in its order, then one item for each kind of resource with the sum of its amounts
	// and the rarity and hide mark of the first item of its kind.
	static std::vector<ContentItem> AppendItemsByContentType(std::vector<ContentItem> contentSet);
};

} // namespace rooftop
