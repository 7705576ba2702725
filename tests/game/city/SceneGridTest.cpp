/*
 * Checks which cells of the city grid are active around the player and how the amount of traffic
 * follows the quality settings. The grid works in ticks, so after moving the player a test lets a
 * second pass. A new distance takes effect at once.
 */
#include "engine/frame/FrameLoop.h"
#include "metagame/config/world/DynamicObjectsConfig.h"
#include "tests/game/city/Town.h"

using namespace rooftop;

namespace {

// Twenty-two by twenty-two cells of 20 m.
struct SceneGridTest : Town
{
	SceneGridTest() : Town(6)
	{
		Player.ForceMoveTo({210, 0, 210});
		Grid.SetActive(true);
	}

	void Reach(float distance) { Phone->SetPerformanceSettings({.ActivateCellDistance = distance}); }

	SceneGridService& Grid = Get<SceneGridService>();
	int Changes = 0;
	// Declared after Changes, which it counts up, so it is made later and destroyed earlier.
	Subscription Counting = Grid.OnCellsChanged.Subscribe([this] { ++Changes; });
};

} // namespace

TEST_F(SceneGridTest, ACircleOfCellsIsActiveAroundThePlayer)
{
	struct Circle { float Distance; std::size_t Cells; std::size_t Perimeter; };
	// The distance divided by 20 and cut to whole cells is the radius. 19 gives 0 and one cell, 20
	// gives 1 and five, and 110 gives 5, with the 81 cells whose offsets keep x² + z² within 25.
	for (const auto& [distance, cells, perimeter] : {Circle{0, 1, 1}, {19, 1, 1}, {20, 5, 4}, {60, 29, 16}, {110, 81, 32},
			 {140, 149, 28}, {200, 317, 0}})
	{
		Reach(distance);
		EXPECT_EQ(Grid.ActiveCells().size(), cells) << distance;
		EXPECT_EQ(Grid.PerimeterCells().size(), perimeter) << distance;
	}
}

TEST_F(SceneGridTest, ChangesOnlyWithThePlayersCell)
{
	Reach(60);
	const int before = Changes;
	// Cells end at 230 here, so 229 is still the same cell and 231 the next.
	Player.ForceMoveTo({229, 0, 229});
	Pass(1);
	EXPECT_EQ(Changes, before);

	Player.ForceMoveTo({231, 0, 229});
	Pass(1);
	EXPECT_EQ(Changes, before + 1);
	EXPECT_EQ(Grid.ActiveCells().size(), 29u);
	// A circle of radius 3 covers seven rows, and a step in x adds one cell to each.
	EXPECT_EQ(Grid.NewActivatedCells().size(), 7u);

	Player.ForceMoveTo({-500, 0, 0}); // out of the town
	Pass(1);
	EXPECT_EQ(Changes, before + 2);
	EXPECT_TRUE(Grid.ActiveCells().empty());

	Grid.DisableTick = true;
	Player.ForceMoveTo({231, 0, 229});
	Pass(1);
	EXPECT_TRUE(Grid.ActiveCells().empty());
	Grid.DisableTick = false;
	Pass(1);
	// None was active before, so the whole circle is new.
	EXPECT_EQ(Grid.NewActivatedCells().size(), 29u);
}

// Also while others are out already, and back again.
TEST_F(SceneGridTest, AnotherQualityLevelBringsItsOwnAmounts)
{
	Populate(20, 200);
	const auto& cars = Get<CarTrafficService>().TrafficCars();
	EXPECT_EQ(cars.size(), 16u);
	// A copy, taken before the settings are replaced, to go back to later.
	const PerformanceSettingsData many = Phone->Settings;

	const auto few = std::make_shared<DynamicObjectsConfig>();
	*few->Groups.Add(New) = {.Id = DynamicObjectGroupId("Cars"), .MaxObjectsAmount = 5, .PreferredObjectsAmount = 4,
		.MaxObjectsOnCell = 1, .SpawnTickRate = 0.3f};
	Phone->SetPerformanceSettings({.ActivateCellDistance = 60, .DynamicObjectsConfig = few});
	Pass(10);
	EXPECT_LE(cars.size(), 6u);
	EXPECT_EQ(Get<DynamicObjectsService>().CarsMaxAmount(), 5);

	Phone->SetPerformanceSettings(many);
	// The limit changes at once, while the cars need a moment to come back.
	EXPECT_EQ(Get<DynamicObjectsService>().CarsMaxAmount(), 20);
	Pass(1);
	EXPECT_EQ(cars.size(), 16u);
}
