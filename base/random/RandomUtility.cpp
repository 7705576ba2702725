/*
 * Draws numbers and indices from the default random service.
 */
#include "base/random/RandomUtility.h"

namespace rooftop {

float RandomUtility::GetRandom(Vector2 range)
{
	return RandomServiceProvider::GetDefault()->Range(range.x, range.y);
}

int RandomUtility::GetRandom(int maxValue)
{
	return RandomServiceProvider::GetDefault()->Range(0, maxValue);
}

int RandomUtility::GetWeightedRandomIndex(std::span<const float> weights)
{
	float sum = 0;
	for (float weight : weights)
		sum += weight;
	double threshold = RandomServiceProvider::GetDefault()->Range(0.0, 1.0) * sum;

	float total = 0;
	for (std::size_t i = 0; i < weights.size(); ++i)
	{
		total += weights[i];
		// With weights 1 and 3 and a draw of 0.5 the threshold is 2: the total 1 is too low, then
		// 4 picks index 1.
		if (threshold <= total)
			return static_cast<int>(i);
	}
	return 0;
}

int RandomUtility::RandomIndex(int count)
{
	int index = GetRandom(count);
	// A count of 0 still draws, since an empty range answers its lower bound, so the generator has
	// advanced before this throws.
	if (count == 0)
		throw ArgumentOutOfRangeException("There is nothing to pick from.", "index");
	return index;
}

} // namespace rooftop
