/*
 * Checks that a spawn point key belongs to the place built last under it. The key outlives its
 * last place, answering with a zero position, until Clear makes Get throw.
 */
#include "engine/Engine.h"
#include "engine/scene/Scenes.h"
#include "game/city/IDistrictIdProvider.h"
#include "game/city/districts/DistrictStorages.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/places/SpawnPoint.h"
#include "game/missions/places/SpawnPointsManager.h"

using namespace rooftop;

namespace {

struct Downtown final : IDistrictIdProvider
{
	DistrictId PlayerCurrentDistrictId() const override { return DistrictId("Downtown"); }
	DistrictId GetDistrictId(const Vector3&) const override { return DistrictId("Downtown"); }
};

} // namespace

TEST(SpawnPointsTest, APlaceThatIsBuiltAgainTakesOverItsPoints)
{
	Engine engine;
	DistrictLockersStorage lockers;
	Downtown districts;
	SpawnPointsManager points(districts, lockers);
	const SpawnPointId roof("Roof");

	auto place = [&](const Vector3& position) -> SceneObject& {
		SceneObject& object = Scenes::Current().Create("Roof");
		object.SetPosition(position);
		auto& point = object.Add<SpawnPoint>();
		point.Key = roof;
		// Registers the point with the manager, so position and key must be set before.
		point.Construct(points);
		return object;
	};
	SceneObject& old = place({0, 20, 0});
	SceneObject& rebuilt = place({5, 20, 0});
	// The old place goes only after the new one has registered under the same key, so its removal
	// must not take the key away from its successor.
	old.Destroy();

	EXPECT_EQ(points.Get(roof).Position(), Vector3(5, 20, 0));
	EXPECT_EQ(&points.GetRandom().Transform(), &rebuilt);
	EXPECT_EQ(points.Get(roof).DistrictId(), DistrictId("Downtown"));
	EXPECT_FALSE(points.Get(roof).IsInsideLocker());

	rebuilt.Destroy();
	EXPECT_EQ(points.Get(roof).Position(), Vector3());
	points.Clear();
	EXPECT_THROW(points.Get(roof), InvalidOperationException);
}
