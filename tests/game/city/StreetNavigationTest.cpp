/*
 * Checks finding ways on the street from three sides. One test lets an agent walk frame by frame
 * and watches where it goes, one asks for paths directly and compares how far they lead, and one
 * bakes the navigation meshes again and compares them with the stored ones. The path queries share
 * a single Path, which is overwritten by each search, so its status and corners must be read
 * before the next one.
 */
#include "engine/assets/Assets.h"
#include "engine/navigation/Navigation.h"
#include "engine/navigation/NavigationAgent.h"
#include "engine/navigation/NavigationBaker.h"
#include "tests/game/TestStreet.h"

// People who find their way through content/city/Street.json. In the west the houses stand between a pavement
// and an alley.

using namespace rooftop;

namespace {

const Vector3 WestPavement = {-6, 0.15f, -8};
const Vector3 EastPavement = {6, 0.15f, -8};
const Vector3 BehindCinema = {-22, 0.15f, -8};

struct StreetNavigationTest : TestStreet
{
	rooftop::Navigation& Navigation = rooftop::Navigation::Current();
	// The two masks differ in the road alone, so the same pair of points can give a complete path
	// with one and a partial path with the other.
	const AreaMask Walkable = NavigationAreas::Current().Mask({"Walkable"});
	const AreaMask WithRoad = NavigationAreas::Current().Mask({"Walkable", "Road"});
	NavigationPath Path;
};

} // namespace

TEST_F(StreetNavigationTest, LeadsAroundAHouse)
{
	SceneObject& pedestrian = World.Create("Pedestrian");
	pedestrian.SetPosition(WestPavement);
	auto& agent = pedestrian.Add<NavigationAgent>();
	agent.SetDestination(BehindCinema);
	Engine.Frames(1);
	EXPECT_EQ(agent.Status(), PathStatus::Complete);
	// The straight line is 16 m, from x = -6 to x = -22. The rest is the way around the house.
	EXPECT_NEAR(agent.RemainingDistance(), 37.4f, 0.5f);

	// At most 720 frames, so an agent that gets stuck fails the last check instead of looping
	// forever.
	for (int i = 0; i < 12 * 60 && agent.RemainingDistance() > 0; ++i)
	{
		Engine.Frames(1);
		const Vector3& place = pedestrian.Position();
		ASSERT_FALSE(place.x < -8 && place.x > -20 && place.z < 4) << "inside the Cinema";
		ASSERT_NEAR(place.y, 0.15f, 0.05f);
	}
	EXPECT_EQ(pedestrian.Position(), BehindCinema);
}

TEST_F(StreetNavigationTest, KnowsStairsRoadsAndWhatCannotBeReached)
{
	Navigation.FindPath(WestPavement, {9.5f, 1.75f, 5}, WithRoad, Path);
	EXPECT_EQ(Path.Status, PathStatus::Complete) << "up to the Terrace";
	EXPECT_NEAR(Path.Corners.back().y, 1.75f, 0.05f);
	Navigation.FindPath(WestPavement, {0, 0.15f, 53}, WithRoad, Path);
	EXPECT_EQ(Path.Status, PathStatus::Partial) << "over the canal";
	EXPECT_NEAR(Path.Corners.back().z, 39.6f, 0.1f);

	Navigation.FindPath(WestPavement, EastPavement, WithRoad, Path);
	EXPECT_EQ(Path.Status, PathStatus::Complete);
	Navigation.FindPath(WestPavement, EastPavement, Walkable, Path);
	EXPECT_EQ(Path.Status, PathStatus::Partial) << "across the road";
	// x = -1 lies on the road, which Walkable leaves out. The nearest allowed point is about 3 m
	// to the west, within the 5 passed in.
	EXPECT_NEAR(Navigation.FindNearest({-1, 0, 10}, 5, Walkable)->x, -4, 0.3f) << "the kerb";
}

TEST_F(StreetNavigationTest, FitsWhatStandsThere)
{
	Assets& assets = Assets::Current();
	for (const char* scene : {"Street", "City", "ArenaRuved", "ArenaSnow"})
	{
		const NavigationMesh baked = NavigationBaker(*assets.GetScene(scene)).Bake();
		EXPECT_TRUE(baked.Tiles == assets.Get<NavigationMesh>(std::string(scene) + "Navigation")->Tiles)
			<< "It has changed. Run ./bake " << scene << ".";
	}
}
