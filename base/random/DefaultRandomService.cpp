/*
 * Answers the random service's calls from one seeded generator. Ranges and chances go through the
 * shared helpers, while the coordinates and the plain value come straight from `NextDouble`. Since
 * all of them advance the same state, an added or dropped call shifts the results that follow.
 */
#include "base/random/DefaultRandomService.h"

#include "base/maths/Vector2.h"
#include "base/maths/Vector3.h"
#include "base/random/RandomExtensions.h"

namespace rooftop {

int DefaultRandomService::Range(int minValue, int maxValue)
{
	return RandomExtensions::Range(_random, minValue, maxValue);
}

double DefaultRandomService::Range(double minValue, double maxValue)
{
	return RandomExtensions::Range(_random, minValue, maxValue);
}

float DefaultRandomService::Range(float minValue, float maxValue)
{
	return static_cast<float>(Range(static_cast<double>(minValue), static_cast<double>(maxValue)));
}

bool DefaultRandomService::CheckChance(double chance)
{
	return RandomExtensions::CheckChance(_random, chance);
}

bool DefaultRandomService::CheckChanceInPercents(int chance)
{
	// The draw is a whole number from 0 to 99, so 30 hits on 0 to 29, 0 never hits and 100 always
	// does.
	return RandomExtensions::CheckChanceInPercents(_random, chance);
}

// Braces fill the vectors in order, x first.
Vector2 DefaultRandomService::InsideUnitCircle() { return Vector2{Coordinate(), Coordinate()}; }
Vector3 DefaultRandomService::InsideUnitSphere() { return Vector3{Coordinate(), Coordinate(), Coordinate()}; }

// The highest draws round up as a float, so 1 itself can come.
float DefaultRandomService::Value() { return static_cast<float>(_random.NextDouble()); }

// Stretches 0 to 1 onto -1 to 1: a draw of 0.25 gives -0.5.
float DefaultRandomService::Coordinate() { return static_cast<float>(2 * _random.NextDouble() - 1); }

} // namespace rooftop
