#pragma once

#include "base/Errors.h"
#include "base/random/RandomServiceProvider.h"

#include <algorithm>

namespace rooftop {

// For lists of records as well as for vectors and spans.
class ListUtility
{
public:
	static bool HasIndex(const auto& list, int index) { return index >= 0 && index < Count(list); }

	// Moves the list round: so many times the last element becomes the first.
	static void MoveForward(auto& list, int steps)
	{
		if (steps <= 0)
			return;
		if (Count(list) == 0)
			throw ArgumentOutOfRangeException("An empty list has no last element.", "list");
		std::rotate(list.begin(), list.end() - steps % Count(list), list.end());
	}

	static void Shuffle(auto& list)
	{
		IRandomService& random = *RandomServiceProvider::GetDefault();
		for (int n = Count(list); n > 1; --n)
			std::swap(list[random.Range(0, n)], list[n - 1]);
	}

private:
	static int Count(const auto& list) { return static_cast<int>(list.end() - list.begin()); }
};

} // namespace rooftop
