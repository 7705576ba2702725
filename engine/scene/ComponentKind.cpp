/*
 * Numbers the classes of components from 0 in order of first request, and keeps one lasting entry
 * for each description's address.
 */
#include "engine/scene/ComponentKind.h"

#include <memory>
#include <unordered_map>

namespace rooftop {

const ComponentKind& ComponentKind::Of(const Description& kind)
{
	static std::unordered_map<const Description*, std::unique_ptr<const ComponentKind>> kinds;
	std::unique_ptr<const ComponentKind>& known = kinds[&kind];
	// The lookup above has already inserted the empty entry, so the size counts it: the first
	// class gets 1 - 1 = 0.
	if (!known)
		known.reset(new ComponentKind{kind, static_cast<int>(kinds.size()) - 1});
	return *known;
}

} // namespace rooftop
