#pragma once

#include "metagame/contents/IContent.h"

#include <vector>

namespace rooftop {

struct ContentItem;

// Contents on their way into the game. Whoever authored or saved them goes on sharing them, so nobody changes
// them.
using Contents = std::vector<std::shared_ptr<const IContent>>;

Contents ContentsOf(const List<Owned<IContent>>& list);
Contents ContentsOf(const std::vector<ContentItem>& items); // without their rarities and hide marks

} // namespace rooftop
