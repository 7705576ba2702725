#pragma once

#include "base/ids/SceneId.h"
#include "base/records/List.h"

#include <vector>

namespace rooftop {

// What a family's sets hold for one scene, in their order. A scene may have several sets, which count together.
template<class Set>
auto EntriesOf(const List<Set>& sets, const SceneId& scene)
{
	std::vector<decltype(sets[0].DatabaseEntities.begin())> entries;
	for (const Set& set : sets)
		if (set.Scene == scene)
			for (const auto& entry : set.DatabaseEntities)
				entries.push_back(&entry);
	return entries;
}

} // namespace rooftop
