#pragma once

#include "metagame/contents/IContent.h"
#include "metagame/contents/Rarity.h"

namespace rooftop {

// A content as it is shown and handed out.
struct ContentItem
{
	ContentItem() = default;
	ContentItem(Owned<IContent> content, rooftop::Rarity rarity, bool hideByDefault);

	ContentItem Clone() const;

	Owned<IContent> Content;
	rooftop::Rarity Rarity = rooftop::Rarity::None;
	bool IsHide = false;

	DESCRIBED(ContentItem)
};

} // namespace rooftop
