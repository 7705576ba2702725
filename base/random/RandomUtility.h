#pragma once

#include "base/Errors.h"
#include "base/maths/Vector2.h"
#include "base/random/RandomServiceProvider.h"

#include <algorithm>
#include <span>
#include <vector>

namespace rooftop {

// Picks by the default random service.
class RandomUtility
{
public:
	// One element of a list that isn't empty.
	template<class Items>
		requires requires(const Items& items) { items.begin(); }
	static const auto& GetRandom(const Items& items)
	{
		return *(items.begin() + RandomIndex(static_cast<int>(items.end() - items.begin())));
	}

	static float GetRandom(Vector2 range);
	static int GetRandom(int maxValue);

	// Several elements that all differ. There must be as many.
	template<class Items>
	static auto GetRandomSet(const Items& items, int count)
	{
		using T = std::decay_t<decltype(*items.begin())>;
		std::vector<T> left;
		for (const T& item : items)
			if (std::find(left.begin(), left.end(), item) == left.end())
				left.push_back(item);

		std::vector<T> picked;
		for (int i = 0; i < count; ++i)
		{
			auto place = left.begin() + RandomIndex(static_cast<int>(left.size()));
			picked.push_back(std::move(*place));
			left.erase(place);
		}
		return picked;
	}

	// An index, the more often the higher its weight; 0 where there are no weights.
	static int GetWeightedRandomIndex(std::span<const float> weights);

private:
	static int RandomIndex(int count);
};

} // namespace rooftop
