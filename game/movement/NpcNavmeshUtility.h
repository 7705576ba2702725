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

	// A way on the ground of length 1 at most, as often to each side.
	static Vector2 GetRandomVector2();

	// A place away from a crime for somebody who runs that way, straight on or else more and more aside. None at all is
	// an error.
	static Vector3 GetFarawayFromCrime(
		const Vector3& crimePosition, const Vector3& direction, Vector2 distanceRange, int sampleRadius);

	// His `i`th try, from 0 to 7.
	static Vector3 CalculateRunDirection(int i, const Vector3& directionFromEnemy);
};

} // namespace rooftop
