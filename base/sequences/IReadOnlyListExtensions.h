#pragma once

#include "base/sequences/IEnumerableExtensions.h"

namespace rooftop {

class IReadOnlyListExtensions
{
public:
	// The place of the first element that equals the value; -1 if there is none.
	template<class Items, class T>
	static int IndexOf(const Items& source, const T& value)
	{
		return IEnumerableExtensions::FindIndex(source, [&](const auto& element) { return element == value; });
	}
};

} // namespace rooftop
