#pragma once

#include "base/maths/Vector2.h"
#include "base/maths/Vector3.h"
#include "engine/navigation/NavigationAreas.h"

#include <optional>

namespace rooftop {

// Where passers-by go, and where they flee to.
class NpcNavmeshUtility
{
public:
	// A random place to stand on the pavement, in a random direction; none if nobody can stand near it.
	static std::optional<Vector3> TryGetRandomWalkablePosition(
		const Vector3& center, Vector2 possibleDistance, float sampleRadius);
	static std::optional<Vector3> TryGetRandomPosition(
		const Vector3& center, Vector2 possibleDistance, float sampleRadius, AreaMask areas);

	// A random way on the ground, at most 1 long.
	static Vector2 GetRandomVector2();

	// Finds a place away from a crime for somebody who flees in that direction. If the way straight on is blocked, it tries
	// more and more to the side. Without any place it throws.
	static Vector3 GetFarawayFromCrime(
		const Vector3& crimePosition, const Vector3& direction, Vector2 distanceRange, int sampleRadius);

	// The direction of try `i`, from 0 to 7.
	static Vector3 CalculateRunDirection(int i, const Vector3& directionFromEnemy);
};

} // namespace rooftop
