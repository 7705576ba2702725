/*
 * Checks the road network of a small town: where cars may turn, how masks and reserved routes
 * narrow that, how lights alternate and which networks are refused. Crossings are named by column
 * and row, and a road is found by the two it joins. The service chooses at random, so a test
 * gathers many answers into a set and compares the whole set. Masks and priorities stay in the
 * service until they are reset, so their order within a test matters.
 */
#include "engine/scene/Scenes.h"
#include "game/city/RoadSystemMask.h"
#include "game/city/roads/TrafficLightController.h"
#include "game/city/roads/Waypoint.h"
#include "tests/ErrorOf.h"
#include "tests/game/city/Town.h"

#include <set>

using namespace rooftop;

namespace {

struct RoadsTest : Town
{
	RoadsSystemService& Roads = Get<RoadsSystemService>();

	// Without lanes the mask leaves them all open.
	std::shared_ptr<const RoadSystemMask> Route(List<std::string> crossings, List<int> lanes = {})
	{
		auto mask = std::make_shared<RoadSystemMask>();
		mask->Route = std::move(crossings);
		mask->Lanes = std::move(lanes);
		return mask;
	}

	// Gathers the possible next roads as "crossing/lane". Fifty tries make it very unlikely that
	// one of two equal choices is missed. An empty set means that no road leads on.
	std::set<std::string> Next(std::string_view from, std::string_view to, int lane)
	{
		std::set<std::string> next;
		for (int i = 0; i < 50; ++i)
			if (const RoadPlace place = Roads.GetNextRoad(CarType::Base, RoadFrom(from, to), lane); place.Road)
				next.insert(place.Road->To + "/" + std::to_string(place.Lane));
		return next;
	}
};

using Places = std::set<std::string>;

} // namespace

TEST_F(RoadsTest, CarsKeepTheirLaneAndTurnFromTheOuterOnes)
{
	// Eastwards into the middle of the town: north is to the left.
	EXPECT_EQ(Next("0-1", "1-1", 0), (Places{"1-2/0", "2-1/0"}));
	EXPECT_EQ(Next("0-1", "1-1", 1), (Places{"1-0/1", "2-1/1"}));
	EXPECT_EQ(Next("0-1", "1-1", 2), (Places{"1-0/1", "2-1/1"})); // from the roadside
	EXPECT_EQ(Next("1-0", "0-0", 0), (Places{"0-1/0"}));           // a corner
	Roads.SetRightTurnPriority(CarType::Base, true);
	EXPECT_EQ(Next("0-1", "1-1", 1), (Places{"1-0/1"}));
	Roads.ResetRightTurnPriority();
	EXPECT_EQ(Next("0-1", "1-1", 1).size(), 2u);
}

TEST_F(RoadsTest, MasksOpenRoadsAndLanes)
{
	Roads.SetMask(Route({"0-1", "1-1", "1-0"}, {0}), CarType::Base);
	EXPECT_EQ(Next("0-1", "1-1", 0), (Places{"1-0/0"})); // though it leads to the right
	// The route ends at this crossing, so nothing beyond it is open.
	EXPECT_EQ(Next("1-1", "1-0", 0), Places{});
	EXPECT_EQ(Roads.GetCloseRoadAndLane(CarType::Base, {70, 0, 0}).Road, &RoadFrom("1-1", "1-0"));
	EXPECT_EQ(Roads.GetFarRoadAndLane(CarType::Base, {}).Lane, 0);

	Roads.ResetMasks();
	const auto chase = Route({"1-1", "2-1"});
	Roads.ReserveRoute(chase);
	// Equal in content but another object. A reserved route is opened only by the mask that
	// reserved it.
	Roads.OpenRoute(Route({"1-1", "2-1"}));
	EXPECT_EQ(Next("0-1", "1-1", 0), (Places{"1-2/0"})) << "another one has ended";
	// Cars of the mission may use the reserved road while ordinary ones are kept off it.
	EXPECT_EQ(Roads.GetRandomRoadAndLane(CarType::Mission).Road, &RoadFrom("1-1", "2-1"));
	Roads.OpenRoute(chase);
	EXPECT_EQ(Next("0-1", "1-1", 0), (Places{"1-2/0", "2-1/0"}));

	Roads.SetMask(Route({"0-1", "2-2"}), CarType::Slow); // no street runs there
	EXPECT_EQ(ErrorOf([&] { Roads.GetFarRoadAndLane(CarType::Slow, {}); }), "No road is open to cars of type Slow");
}

TEST_F(RoadsTest, LightsTakeTurns)
{
	const auto stateOf = [&](std::string_view from) { return RoadFrom(from, "1-1").Light->State(); };
	struct Moment { float Seconds; TrafficLightState FromWest; TrafficLightState FromSouth; };
	using enum TrafficLightState;
	Get<ITrafficLightService>().SynchronizeLights();
	// The seconds add up to 1, 3, 11, 13, 15, 25 and 27. This fits a wait of 2 and a green of 10
	// for each direction in turn: west moves from 2 to 12, south from 14 to 24.
	for (const auto& [seconds, west, south] : {Moment{1, Wait, Wait}, {2, Move, Stop}, {8, Move, Stop}, {2, Wait, Wait},
			 {2, Stop, Move}, {10, Wait, Wait}, {2, Move, Stop}})
	{
		Pass(seconds);
		EXPECT_EQ(stateOf("0-1"), west);
		EXPECT_EQ(stateOf("1-0"), south);
	}
	EXPECT_TRUE(RoadFrom("0-1", "1-1").Light->Object().FindChild("Green")->IsActive());
	EXPECT_FALSE(RoadFrom("0-1", "1-1").Light->Object().FindChild("Red")->IsActive());
	EXPECT_FALSE(RoadFrom("1-0", "0-0").Light); // only two streets meet there

	Get<ITrafficLightService>().SetAllSignals(Stop);
	// Longer than a whole round of 24 seconds, so a light that still took turns would show it.
	Pass(30);
	EXPECT_EQ(stateOf("0-1"), Stop);
	EXPECT_EQ(stateOf("1-0"), Stop);
}

TEST_F(RoadsTest, RefusesRoadsWithoutAWayOut)
{
	RoadSystem roads;
	roads.Crossings = {{"Market", {}}, {"Harbour", {80, 0, 0}}, {"Station", {80, 0, 80}}};
	// Replaces the streets but keeps the crossings. An empty text means that the check passed.
	const auto errorWith = [&](List<List<std::string>> streets) {
		roads.Streets = std::move(streets);
		return ErrorOf([&] { roads.Check(); });
	};
	EXPECT_EQ(errorWith({{"Market", "Harbour"}, {"Harbour", "Station"}, {"Station", "Market"}}), "");
	// Station is a dead end too, but the first one found is reported.
	EXPECT_EQ(errorWith({{"Market", "Harbour"}, {"Harbour", "Station"}}), "Only one street leads to Market, so no car can leave it.");
	// Market would also be a dead end here, so unknown crossings are reported before that. The
	// same holds for the short street below.
	EXPECT_EQ(errorWith({{"Market", "Canal"}}), "A street leads to Canal, which is no crossing.");
	roads.Crossings["Harbour"] = {30, 0, 0};
	EXPECT_EQ(errorWith({{"Market", "Harbour"}}), "The street from Market to Harbour is too short.");
}

TEST_F(RoadsTest, WaypointsAreKnownWhileTheyAreThere)
{
	WaypointRepository known;
	SceneObject& pier = Scenes::Current().Create("Pier");
	// Construct must come before the object wakes, as it is waking that makes the waypoint known.
	pier.SetActive(false);
	pier.Add<Waypoint>().Construct(known);
	EXPECT_EQ(known.Waypoints().Count(), 0);
	pier.SetActive(true);
	EXPECT_EQ(known.Waypoints().Count(), 1);
	pier.Destroy();
	Engine.Frames(1);
	EXPECT_EQ(known.Waypoints().Count(), 0);
}
