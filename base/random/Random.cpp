#include "base/random/Random.h"

#include "base/Context.h"
#include "base/Errors.h"
#include "base/Guid.h"

namespace rooftop {

// A counter in steps of the golden ratio whose bits are then mixed well. Known as SplitMix64.
std::uint64_t Random::Step()
{
	_state += 0x9e3779b97f4a7c15;
	std::uint64_t bits = _state;
	bits = (bits ^ (bits >> 30)) * 0xbf58476d1ce4e5b9;
	bits = (bits ^ (bits >> 27)) * 0x94d049bb133111eb;
	return bits ^ (bits >> 31);
}

int Random::Next(int min, int max)
{
	if (min > max)
		throw ArgumentOutOfRangeException("The lowest random number can't be above the highest.", "minValue");
	unsigned __int128 count = static_cast<std::uint64_t>(std::int64_t(max) - min);
	return static_cast<int>(min + static_cast<std::int64_t>(Step() * count >> 64));
}

double Random::NextDouble()
{
	return static_cast<double>(Step() >> 11) * 0x1p-53;
}

float Random::NextFloat(float min, float max)
{
	float part = static_cast<float>(Step() >> 40) / 0xffffff;
	return min * (1 - part) + max * part;
}

Random& Random::OfEngine()
{
	struct OfContext
	{
		Random Generator{Guid::New().Hash()};
	};
	return Context::Current().Get<OfContext>().Generator;
}

} // namespace rooftop
