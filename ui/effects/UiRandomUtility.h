#pragma once

#include "base/AssertUtils.h"
#include "base/maths/Vector2.h"
#include "base/random/Random.h"

namespace rooftop {

// Chance in what windows show. It must not touch the random service of the rules, or a replay would differ.
class UiRandomUtility
{
public:
	// One of the elements by chance. There must be at least one.
	template<class Items>
	static const auto& GetRandom(const Items& arr)
	{
		const int count = static_cast<int>(arr.end() - arr.begin());
		AssertUtils::IsValidArg(count > 0, "arr");
		return *(arr.begin() + Random::OfEngine().Next(0, count));
	}

	// A number between the two coordinates, including both.
	static float GetRandom(Vector2 vector) { return Random::OfEngine().NextFloat(vector.x, vector.y); }
};

} // namespace rooftop
