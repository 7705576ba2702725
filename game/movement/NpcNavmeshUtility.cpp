/*
 * Picks random places on the navigation mesh for pedestrians, both for strolling and for running
 * from a crime. The flight tries eight directions around the crime, then any place near it, and
 * throws if both fail. All searches go through the same method, which draws a distance and a
 * direction and asks for the nearest point in the given areas.
 */
#include "game/movement/NpcNavmeshUtility.h"

#include "base/Errors.h"
#include "base/maths/Quaternion.h"
#include "base/random/Random.h"
#include "base/random/RandomUtility.h"
#include "base/text/Format.h"
#include "engine/navigation/Navigation.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

// Degrees, in order of preference: straight on first, then pairs to both sides, such as 45 and
// 315, and straight back last.
static constexpr std::array<float, 8> AngleSteps = {0, 45, 315, 90, 270, 135, 225, 180};

static AreaMask Pavement() { return NavigationAreas::Current().Mask({"Walkable"}); }
static AreaMask PavementAndRoad() { return NavigationAreas::Current().Mask({"Walkable", "Road"}); }

std::optional<Vector3> NpcNavmeshUtility::TryGetRandomWalkablePosition(
	const Vector3& center, Vector2 possibleDistance, float sampleRadius)
{
	return TryGetRandomPosition(center, possibleDistance, sampleRadius, Pavement());
}

std::optional<Vector3> NpcNavmeshUtility::TryGetRandomPosition(
	const Vector3& center, Vector2 possibleDistance, float sampleRadius, AreaMask areas)
{
	const float distance = RandomUtility::GetRandom(possibleDistance);
	const Vector3 way = Vector2Utility::ToVector3(GetRandomVector2());
	return Navigation::Current().FindNearest(center + way * distance, sampleRadius, areas);
}

Vector2 NpcNavmeshUtility::GetRandomVector2()
{
	Random& dice = Random::OfEngine();
	Vector2 way = dice.InDisc();
	// Each axis is mirrored independently, with a chance of about one half.
	if (dice.NextFloat() <= 0.5f)
		way.x = -way.x;
	if (dice.NextFloat() <= 0.5f)
		way.y = -way.y;
	return way;
}

Vector3 NpcNavmeshUtility::GetFarawayFromCrime(
	const Vector3& crimePosition, const Vector3& direction, Vector2 distanceRange, int sampleRadius)
{
	const AreaMask areas = PavementAndRoad();
	for (int i = 0; i < static_cast<int>(AngleSteps.size()); ++i)
	{
		// The direction isn't normalized here, so the distance range holds only if its length is
		// 1. The distance is drawn anew for each angle.
		const Vector3 way = CalculateRunDirection(i, direction) * RandomUtility::GetRandom(distanceRange);
		// A zero range makes the random offset vanish, so the search is centred exactly on the
		// chosen place.
		if (auto place = TryGetRandomPosition(crimePosition + way, Vector2::Zero, sampleRadius, areas))
			return *place;
	}
	// The last attempt goes in a random direction and draws its search radius from the distance
	// range too: a range of 10 to 20 gives a radius between those.
	const float radius = RandomUtility::GetRandom(distanceRange);
	if (auto place = TryGetRandomPosition(crimePosition, distanceRange, radius, areas))
		return *place;
	// Callers must expect this where no pavement or road is near the crime.
	throw InvalidOperationException(Format("Not found point on navmesh to run from crime in {0}", crimePosition.ToString()));
}

Vector3 NpcNavmeshUtility::CalculateRunDirection(int i, const Vector3& directionFromEnemy)
{
	return Quaternion::FromAxis(Vector3::Up, AngleSteps[i]) * directionFromEnemy;
}

} // namespace rooftop
