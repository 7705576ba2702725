#pragma once

#include "base/Errors.h"
#include "base/random/RandomServiceProvider.h"

#include <algorithm>

namespace rooftop {

class ListUtility
{
public:
	static bool HasIndex(const auto& list, int index) { return index >= 0 && index < static_cast<int>(list.size()); }

	// So many times the last element becomes the first.
	static void MoveForward(auto& list, int steps)
	{
		if (steps <= 0)
			return;
		if (list.empty())
			throw ArgumentOutOfRangeException("An empty list has no last element.", "list");
		std::rotate(list.begin(), list.end() - steps % static_cast<int>(list.size()), list.end());
	}

	static void Shuffle(auto& list)
	{
		IRandomService& random = RandomServiceProvider::GetDefault();
		for (int n = static_cast<int>(list.size()); n > 1;)
		{
			int k = random.Range(0, n);
			std::swap(list[k], list[--n]);
		}
	}
};

} // namespace rooftop
