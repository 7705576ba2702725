#pragma once

#include "base/random/Random.h"

namespace rooftop {

// The rules of the random service over a bare generator.
class RandomExtensions
{
public:
	static int Range(Random& random, int minValue, int maxValue) { return random.Next(minValue, maxValue); }

	static double Range(Random& random, double minValue, double maxValue)
	{
		return minValue + (maxValue - minValue) * random.NextDouble();
	}

	static bool CheckChance(Random& random, double chance) { return random.NextDouble() < chance; }
	static bool CheckChanceInPercents(Random& random, int chance) { return random.Next(0, 100) < chance; }
};

} // namespace rooftop
