#pragma once

#include "base/records/Describe.h"
#include "engine/scene/Component.h"

#include <cstddef>
#include <limits>
#include <vector>

namespace rooftop {

// How far from a component's start its T lies, by the number of the component's class.
template<class T>
class OffsetsTo
{
public:
	static constexpr std::ptrdiff_t Never = std::numeric_limits<std::ptrdiff_t>::min();

	static std::ptrdiff_t In(const Component& component)
	{
		const std::size_t kind = component.Kind().Record->Number;
		if (kind >= _known.size() || _known[kind] == Unknown) [[unlikely]]
			Measure(component, kind);
		return _known[kind];
	}

private:
	static constexpr std::ptrdiff_t Unknown = Never + 1;

	static void Measure(const Component& component, std::size_t kind)
	{
		if (kind >= _known.size())
			_known.resize(kind + 1, Unknown);
		const T* found = dynamic_cast<const T*>(&component);
		_known[kind] = found ? reinterpret_cast<const char*>(found) - reinterpret_cast<const char*>(&component) : Never;
	}

	static inline constinit std::vector<std::ptrdiff_t> _known;
};

// The component as a T, or null where it isn't one. T may be a plain interface. Searches ask this of every
// component that they pass, so the answer is worked out once for each class.
template<class T>
T* As(const Component& component)
{
	const std::ptrdiff_t offset = OffsetsTo<T>::In(component);
	char* start = reinterpret_cast<char*>(const_cast<Component*>(&component));
	return offset == OffsetsTo<T>::Never ? nullptr : reinterpret_cast<T*>(start + offset);
}

} // namespace rooftop
