#pragma once

#include "base/records/Describe.h"
#include "engine/scene/Component.h"

#include <cstddef>
#include <limits>
#include <vector>

namespace rooftop {

// The component as a T, or null where it isn't one. T may be a plain interface. Searches ask this of every
// component that they pass, so the answer is worked out once for each class.
template<class T>
T* As(const Component& component)
{
	constexpr std::ptrdiff_t Unknown = std::numeric_limits<std::ptrdiff_t>::min();
	constexpr std::ptrdiff_t Never = Unknown + 1;
	static std::vector<std::ptrdiff_t> distances; // from the component to its T, by the number of its class

	std::size_t number = component.Kind().Record->Number;
	if (number >= distances.size())
		distances.resize(number + 1, Unknown);
	char* start = reinterpret_cast<char*>(const_cast<Component*>(&component));
	if (distances[number] == Unknown)
	{
		T* found = dynamic_cast<T*>(const_cast<Component*>(&component));
		distances[number] = found ? reinterpret_cast<char*>(found) - start : Never;
	}
	return distances[number] == Never ? nullptr : reinterpret_cast<T*>(start + distances[number]);
}

} // namespace rooftop
