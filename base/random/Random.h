#pragma once

#include <cstdint>

namespace rooftop {

struct Vector2;
struct Vector3;

// Random numbers of our own making: one seed gives the same numbers on every device, for ever. Each call
// takes exactly one step, whatever its bounds.
class Random
{
public:
	explicit Random(int seed) : _state(static_cast<std::uint32_t>(seed)) {}

	// From `min` to below `max`; `min` itself when they are equal. A higher `min` is out of range.
	int Next(int min, int max);

	// From 0 to below 1.
	double NextDouble();

	// From `min` to `max`, both of which may come.
	float NextFloat(float min = 0, float max = 1);

	// A point not farther than 1 from the centre, everywhere alike.
	Vector2 InDisc();
	Vector3 InSphere();

	// What sounds, scatter and other picks of the engine draw from. The default random service doesn't notice
	// them; to repeat a run, seed both: `Random::OfEngine() = Random(seed)`.
	static Random& OfEngine();

private:
	std::uint64_t Step();

	std::uint64_t _state;
};

} // namespace rooftop
