/*
 * Checks which units UnitSearcher finds around the hero and in which order, for volumes given by
 * angles and by a mesh. A test changes the fixture's settings and then calls Find, which builds a
 * new searcher from them, so a change takes effect with the next call. Add remembers each enemy's
 * name by its address, and Find turns the units back into those names. The last test keeps a
 * single searcher instead, to see that repeating a search allocates nothing.
 */
#include "game/skills/search/UnitSearcher.h"

#include "engine/physics/BoxCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/skills/SearchUnitConfig.h"
#include "game/units/UnitLayers.h"
#include "tests/Allocations.h"
#include "tests/game/skills/SkillFixture.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

// The hero stands at the origin and looks along z. Bodies have a radius of 0.5 and a height of 2.
struct UnitSearchTest : SkillFixture
{
	TargetsSearchConfig Ranking{1, {{0, 0, 3, 3}, {1, 3, 3, 3}}};
	SearchUnitConfig Search;
	std::map<const IUnit*, std::string> Names;

	UnitSearchTest()
	{
		// Obstacles don't matter unless a test asks for them, so only the one with the wall has to
		// set up layers.
		Search.AllowObstaclesBetween = true;
		Search.ScanMethod = VolumeScanMethod::Angle;
		Search.AngleScanVolumeConfig = {{1, 10}, 60, 45};
	}

	void Add(std::string name, const Vector3& place) { Names[&AddEnemy(place)] = std::move(name); }

	std::vector<std::string> Find()
	{
		UnitSearcher searcher(Hero(), Search, Ranking);
		std::vector<std::string> found;
		// Looking up a unit that wasn't placed by Add inserts an empty name, so a stranger shows
		// up in the result as an empty string instead of vanishing.
		for (const Ref<IUnit>& unit : searcher.GetUnits())
			found.push_back(Names[unit.Get()]);
		return found;
	}
};

} // namespace

TEST_F(UnitSearchTest, FindsWhoIsNearAndAheadFirst)
{
	Add("far", {0, 0, 10});
	Add("aside", {3, 0, 3});
	Add("near", {0, 0, 4});
	Add("twin", {0, 0, 4});
	// The range is 1 to 10, and both ends are tried with a tenth to spare: 0.9 and 10.1 drop out
	// while 10 is still found. "far" also comes before "aside", which is only about 4.2 away, so
	// being straight ahead outweighs distance here.
	Add("too near", {0, 0, 0.9f});
	Add("too far", {0, 0, 10.1f});
	Add("above", {0, 6, 4});
	Add("behind", {0, 0, -3});
	EXPECT_THAT(Find(), ElementsAre("twin", "near", "far", "aside")) << "of two who are equal the later one";

	// Turns the volume round instead of widening it: nobody from ahead is found any more.
	Search.AngleScanVolumeConfig.LookBehind = true;
	EXPECT_THAT(Find(), ElementsAre("behind"));
	Search.AngleScanVolumeConfig = {{0, 1}, 180, 180};
	EXPECT_THAT(Find(), ElementsAre("too near"));
}

TEST_F(UnitSearchTest, AVolumeThatOthersShareTakesThePlaceOfItsOwn)
{
	Add("near", {0, 0, 3});
	Add("far", {0, 0, 20});
	auto shared = std::make_shared<AngleScanVolumePreset>();
	shared->VolumeConfig = {{15, 25}, 60, 45};
	// The searcher's own volume still reaches from 1 to 10 and its method is set to Mesh, yet the
	// unit at 20 is found: the shared preset with 15 to 25 goes before both.
	Search.AngleScanVolumePreset = shared;
	Search.ScanMethod = VolumeScanMethod::Mesh;
	EXPECT_THAT(Find(), ElementsAre("far"));
}

TEST_F(UnitSearchTest, FindsWhoStandsInAConeToTheChosenSides)
{
	Search.ScanMethod = VolumeScanMethod::Mesh;
	// Forward isn't mentioned, but "ahead" is expected, so that side is chosen by default, unlike
	// the left one.
	Search.MeshScanVolumeConfig = {
		.Backward = true, .Right = true, .AvailableDistance = {1, 5}, .CloseEllipse = {1, 1}, .FarEllipse = {3, 2}};
	Add("behind", {0, 0, -3});
	Add("right", {3, 0, 0});
	Add("left", {-3, 0, 0});
	Add("ahead", {1, 0, 3});
	Add("between the cones", {2, 0, 2});
	Add("above the cone", {0, 2.2f, 4.9f});
	Add("beyond its end", {0, 0, 5.1f});
	EXPECT_THAT(Find(), ElementsAre("ahead", "right", "behind"));
}

TEST_F(UnitSearchTest, ReachesNoFurtherThanTheCornersOfItsVolume)
{
	Search.ScanMethod = VolumeScanMethod::Mesh;
	// With three segments the cross-section is only a triangle and cuts off much of what a round
	// one would hold, so x = 1 is inside and x = 1.9 is not.
	Search.MeshScanVolumeConfig = {
		.AvailableDistance = {1, 5}, .EllipseSegments = 3, .CloseEllipse = {2, 2}, .FarEllipse = {2, 2}};
	Add("inside", {1, 0, 3});
	Add("between two corners", {1.9f, 0, 3});
	EXPECT_THAT(Find(), ElementsAre("inside"));
}

TEST_F(UnitSearchTest, AWallHidesWhoStandsBehindItAndNotBeforeIt)
{
	Search.AllowObstaclesBetween = false;
	Search.ObstaclesLayers = Layers::Current().Mask({LayerName::Environment});
	SceneObject& wall = Scenes::Current().Create("Wall");
	wall.SetPosition({0, 0, 5});
	wall.SetLayer(Layers::Current().Find(LayerName::Environment));
	wall.Add<BoxCollider>().Size = Vector3{10, 10, 1};
	// The wall's front is at z = 4.5 and this body of radius 0.5 reaches to 4.6, so it sticks 0.1
	// into the wall and must be found even so.
	Add("leans on it", {0, 0, 4.1f});
	Add("behind it", {0, 0, 7});
	EXPECT_THAT(Find(), ElementsAre("leans on it"));
	wall.Find<BoxCollider>()->IsTrigger = true;
	EXPECT_THAT(Find(), ElementsAre("leans on it", "behind it")) << "it was only a place's edge";
}

TEST_F(UnitSearchTest, AllocatesNothingOnceItKnowsThemAll)
{
	// 5 and 7 have no common factor, so no two of the thirty share a place; x runs from 0 to 4 and
	// z from 2 to 8.
	for (int i = 0; i < 30; ++i)
		AddEnemy({static_cast<float>(i % 5), 0, 2.0f + static_cast<float>(i % 7)});
	UnitSearcher searcher(Hero(), Search, Ranking);
	const std::size_t count = searcher.GetUnits().size();
	EXPECT_GT(count, 20u);
	// The search before this may allocate. The first result is dropped, and only what happens
	// between the two counts has to be 0.
	CountAllocations();
	EXPECT_EQ(searcher.GetUnits().size(), count);
	EXPECT_EQ(CountAllocations(), 0);
}
