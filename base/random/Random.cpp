#include "base/random/Random.h"

#include "base/Context.h"
#include "base/Errors.h"
#include "base/Guid.h"
#include "base/maths/Vector2.h"
#include "base/maths/Vector3.h"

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

namespace {

// The lowest bits, or others, as a number from 0 to below 1.
double Part(std::uint64_t bits, int shift, int count)
{
	const std::uint64_t size = std::uint64_t(1) << count;
	return static_cast<double>((bits >> shift) & (size - 1)) / static_cast<double>(size);
}

Vector2 OnCircle(double part, double radius)
{
	const float angle = static_cast<float>(part * 2) * Pi;
	return Vector2{Cos(angle), Sin(angle)} * static_cast<float>(radius);
}

} // namespace

// The farther out, the more room there is: hence the roots.
Vector2 Random::InDisc()
{
	const std::uint64_t bits = Step();
	return OnCircle(Part(bits, 0, 32), std::sqrt(Part(bits, 32, 32)));
}

Vector3 Random::InSphere()
{
	const std::uint64_t bits = Step();
	const double height = Part(bits, 0, 21) * 2 - 1;
	const Vector2 around = OnCircle(Part(bits, 21, 21), std::sqrt(1 - height * height));
	const float distance = static_cast<float>(std::cbrt(Part(bits, 42, 22)));
	return Vector3{around.x, static_cast<float>(height), around.y} * distance;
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
