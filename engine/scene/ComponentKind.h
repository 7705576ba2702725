#pragma once

#include "base/Describe.h"
#include "engine/scene/Component.h"

#include <cstddef>
#include <limits>
#include <vector>

namespace rooftop {

// A class of components, as the engine numbers it on first use.
struct ComponentKind
{
	const Description& Kind;
	int Index;

	static const ComponentKind& Of(const Description& kind);
};

// The component as a T, or null where it isn't one. T may be a plain interface. Searches ask this of every component
// that they pass, so the answer is worked out once for each class.
template<class T>
T* As(const Component& component)
{
	constexpr std::ptrdiff_t Unknown = std::numeric_limits<std::ptrdiff_t>::min();
	constexpr std::ptrdiff_t Never = Unknown + 1;
	static std::vector<std::ptrdiff_t> distances; // from the component to its T

	std::size_t kind = component._kind->Index;
	if (kind >= distances.size())
		distances.resize(kind + 1, Unknown);
	char* start = reinterpret_cast<char*>(const_cast<Component*>(&component));
	if (distances[kind] == Unknown)
	{
		T* found = dynamic_cast<T*>(const_cast<Component*>(&component));
		distances[kind] = found ? reinterpret_cast<char*>(found) - start : Never;
	}
	return distances[kind] == Never ? nullptr : reinterpret_cast<T*>(start + distances[kind]);
}

} // namespace rooftop
