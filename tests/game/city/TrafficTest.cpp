/*
 * Lets cars drive in a town and checks where they are, how fast they go and whether two are inside
 * each other. A test either puts single cars on a road named by its two corners, or has Populate
 * fill the town around the player. Time then moves on in Engine.Frames, or in Pass, which takes
 * seconds. Between those calls a test changes the world by hand, with people, wrecks, stop areas
 * or a mission, and then reads State and Velocity() of the cars. Lanes count from 0, which is the
 * one in the middle of the road.
 */
#include "base/Log.h"
#include "engine/physics/CapsuleCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Scenes.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/audio/SoundKey.h"
#include "game/city/CarConfiguration.h"
#include "game/city/RoadSystemMask.h"
#include "game/city/TestMissionCarController.h"
#include "game/city/cars/states/CarStates.h"
#include "game/units/UnitLayers.h"
#include "tests/Allocations.h"
#include "tests/game/city/Town.h"

#include <map>
#include <set>

using namespace rooftop;

namespace {

// The roads of a block: "0-0" is in the south-west, "1-0" east of it.
struct TrafficTest : Town
{
	// TEST_F makes its fixture without arguments, so the size needs a default; LargeTownTest
	// passes its own.
	explicit TrafficTest(int blocks = 2) : Town(blocks) {}

	SceneObject& PutPerson(const Vector3& place)
	{
		SceneObject& person = Scenes::Current().Create("Person");
		// Drivers go by the layer: WaitsForSignals takes the same object, gives it another one and
		// gets another answer.
		person.SetLayer(Layers::Current().Find(LayerName::Passerby));
		person.SetPosition(place + Vector3::Up);
		person.Add<CapsuleCollider>();
		return person;
	}

	// A copy, so that it stays as it was while later frames add and remove cars. Whoever compares
	// two of these must read the places of the earlier cars before the frame passes.
	std::set<const CarController*> Drivers()
	{
		const auto& cars = Get<CarTrafficService>().TrafficCars();
		return {cars.begin(), cars.end()};
	}

	// Lanes count from 0, so LaneCount() is one past the last of them: with two lanes, a car in
	// "lane" 2 stands at the side.
	static bool IsAtRoadside(const CarController& car)
	{
		return car.State.CurrentRoad && car.State.CurrentLane == car.State.CurrentRoad->LaneCount();
	}
};

struct LargeTownTest : TrafficTest
{
	LargeTownTest() : TrafficTest(6) {}
};

} // namespace

TEST_F(TrafficTest, DrivesForMinutesWithoutAnAccidentOrARedLight)
{
	Player.ForceMoveTo({70, 0, 70});
	Populate(24, 150);
	std::set<const CarController*> inJunction;
	int junctions = 0;
	int standing = 0;
	for (int frame = 0; frame < 4 * 3600; ++frame)
	{
		Engine.Frames(1);
		for (const CarController* car : Drivers())
		{
			const bool isInside = car->Way.IsInJunction();
			// insert() tells whether the car was outside until now, so the light is checked once,
			// on the way in. It may well turn red while the car is still inside.
			if (isInside && inJunction.insert(car).second)
			{
				++junctions;
				EXPECT_FALSE(car->State.CurrentRoad->IsRed());
			}
			if (!isInside)
				inJunction.erase(car);
			standing += car->Velocity() == 0;
		}
		// Only every tenth frame is searched for crashes; the others compare 0 with 0. ASSERT ends
		// the run at the first crash, or else one accident would be told again and again.
		ASSERT_EQ(frame % 10 == 0 ? CountCrashes() : 0, 0) << "in frame " << frame;
	}
	EXPECT_GT(junctions, 200);
	// 24 cars in 14400 frames make 345600 samples, and fewer than half of them may be of a car
	// that stands, as some do at red lights.
	EXPECT_LT(standing, 4 * 3600 * 24 / 2); // there is no jam
}

// At 8 m a second he needs about 2200 frames from x = 105 to x = 400, where the loop ends before
// its 3600 frames are over.
TEST_F(LargeTownTest, ComesAndGoesOnlyFarFromThePlayer)
{
	Player.ForceMoveTo({105, 0, 210});
	Populate(12, 100);
	std::set<const CarController*> before = Drivers();
	EXPECT_GE(before.size(), 8u);
	int changes = 0;
	for (int frame = 0; frame < 3600; ++frame) // along a street, at the pace of a hero who runs
	{
		Player.ForceMoveTo(Player.Position() + Vector3{8.0f / 60, 0, 0});
		// Holds the cars of both moments. One that goes has its place from before the frame, since
		// it can't be asked later; one that comes has its place from after it.
		std::map<const CarController*, Vector3> places;
		for (const CarController* car : before)
			places[car] = car->State.Position;
		Engine.Frames(1);
		const auto now = Drivers();
		for (const CarController* car : now)
			places[car] = car->State.Position;
		for (const auto& [car, place] : places)
			if (before.contains(car) != now.contains(car))
			{
				++changes;
				EXPECT_GT(Distance(place, Player.Position()), 55);
			}
		EXPECT_LE(now.size(), 12u);
		before = now;
		if (Player.Position().x > 400)
			break;
	}
	EXPECT_GT(changes, 10);
	EXPECT_GE(before.size(), 7u);

	// Without a grid there is no place for traffic, so even the cars near the player must go.
	Get<ISceneGridService>().RemoveGrid();
	Pass(3);
	EXPECT_EQ(Drivers().size(), 0u);
}

TEST_F(TrafficTest, WaitsForPeople)
{
	CarController& car = Put("Sedan", "0-1", "1-1", 0, 0);
	const RoadLane& lane = RoadFrom("0-1", "1-1").GetLane(0);
	SceneObject& person = PutPerson(lane.GetPoint(0.6f));
	Pass(8);
	EXPECT_EQ(car.Velocity(), 0);
	// It stops about 5 m before the person, who stands at 0.6 of the lane. That it is still in
	// lane 0 shows that it waits for people and doesn't drive round them, as it does with wrecks.
	EXPECT_NEAR(lane.PlaceOf(car.State.Position), lane.Length * 0.6f - 5, 1.5f);
	EXPECT_EQ(car.State.CurrentLane, 0);

	person.Destroy();
	Pass(2);
	EXPECT_GT(car.Velocity(), 3);
}

TEST_F(TrafficTest, PassesWhoeverHasCrashed)
{
	CarController& wreck = Put("Sedan", "0-1", "1-1", 1, 0.6f);
	// No health makes it a wreck: it stays where it is, in the lane of the car that comes from
	// behind.
	wreck.State.Health = 0;
	CarController& car = Put("Sedan", "0-1", "1-1", 1, 0);
	for (int i = 0; i < 120; ++i)
	{
		Pass(0.1f);
		EXPECT_EQ(CountCrashes(), 0);
	}
	EXPECT_EQ(wreck.Velocity(), 0);
	// After 12 seconds it is beside or past the wreck in the other lane, or already on another
	// road, where its lane doesn't matter.
	EXPECT_TRUE(car.State.CurrentLane == 0 || car.State.CurrentRoad != wreck.State.CurrentRoad);
}

TEST_F(TrafficTest, AWreckIsTakenAwayWhenNobodySeesIt)
{
	// The range from 0.5 to 0.5 leaves no choice, so the car stands in the middle of the road.
	const SceneObject* wreck = Get<CarTrafficService>().TrySpawnTrafficCar({RoadFrom("0-1", "1-1"), 0, {0.5f, 0.5f}});
	wreck->Find<CarController>()->State.Health = 0;
	// At 40 m the wreck has to stay for all of 20 seconds; at 60 m it has to be gone after a tenth
	// of one.
	Player.ForceMoveTo(wreck->Position() + Vector3(0, 0, 40));
	Pass(20);
	EXPECT_EQ(Drivers().size(), 1u);
	Player.ForceMoveTo(wreck->Position() + Vector3(0, 0, 60));
	Pass(0.1f);
	EXPECT_EQ(Drivers().size(), 0u);
	EXPECT_FALSE(wreck->IsActive()) << "nobody stands on it or aims at it";
}

TEST_F(TrafficTest, FastCarsKeepToTheMiddle)
{
	CarController& taxi = Put("Taxi", "0-1", "1-1", 1, 0);
	Pass(4);
	EXPECT_EQ(taxi.State.CurrentLane, 0);
	const RoadLane& lane = RoadFrom("0-1", "1-1").GetLane(0);
	// The distance to the closest point of the lane is how far the car is off to the side,
	// wherever along the road it has got to.
	EXPECT_NEAR(Distance(taxi.State.Position, lane.GetClosestPoint(taxi.State.Position)), 0, 0.3f);
}

// Such as that of a light that somebody placed by hand. Cars drive through all other triggers.
TEST_F(TrafficTest, WaitsForSignals)
{
	CarController& car = Put("Sedan", "0-1", "1-1", 0, 0);
	const RoadLane& lane = RoadFrom("0-1", "1-1").GetLane(0);
	const auto putTrigger = [&](std::string_view layer, float position) -> SceneObject& {
		SceneObject& object = PutPerson(lane.GetPoint(position));
		object.SetLayer(Layers::Current().Find(layer));
		object.Find<CapsuleCollider>()->IsTrigger = true;
		return object;
	};
	// This one lies before the signal. A car that stops for it would stand near 0.3 of the lane
	// and fail the check below.
	putTrigger(LayerName::Player, 0.3f);
	SceneObject& signal = putTrigger(LayerName::CarStopSignal, 0.6f);
	Pass(8);
	EXPECT_EQ(car.Velocity(), 0);
	EXPECT_NEAR(lane.PlaceOf(car.State.Position), lane.Length * 0.6f - 5, 1.5f);
	signal.SetActive(false);
	Pass(2);
	EXPECT_GT(car.Velocity(), 3);
}

// Whoever drives on the route parks, or turns off at the next corner. Then all drive on.
TEST_F(TrafficTest, MakesRoomForAChase)
{
	Player.ForceMoveTo({70, 0, 70});
	Populate(20, 150);
	Pass(20);
	const auto route = std::make_shared<RoadSystemMask>();
	// Nine corners, with the first again at the end, make a ring of eight roads, which is the
	// number counted after the drive.
	route->Route = {"0-0", "1-0", "2-0", "2-1", "2-2", "1-2", "0-2", "0-1", "0-0"};
	auto& mission = Scenes::Current().Create("Mission").Add<TestMissionCarController>(&Engine.Services());
	mission.CarForMissions = Model("GetawayCar");
	mission.MissionPath = route;
	mission.StartMission();
	const auto isOnRoute = [&](const CarController& car) {
		return route->IsLaneAvailable(car.State.CurrentRoad->From, car.State.CurrentRoad->To, 0);
	};
	const auto cars = AllCars();
	// The first star gives the pointer in the list, the second the car. Without a mission car in
	// the list this would read past its end, so it comes after StartMission().
	CarController& getaway = **std::ranges::find(cars, CarType::Mission, &CarController::Type);
	std::set<const Road*> roads;
	for (int second = 0; second < 90; ++second)
	{
		Pass(1);
		EXPECT_TRUE(isOnRoute(getaway));
		EXPECT_EQ(CountCrashes(), 0);
		roads.insert(getaway.State.CurrentRoad.Get());
	}
	EXPECT_EQ(roads.size(), 8u);
	int parked = 0;
	for (const CarController* car : Drivers())
	{
		EXPECT_TRUE(!isOnRoute(*car) || IsAtRoadside(*car));
		parked += isOnRoute(*car) && car->Velocity() == 0;
	}
	// The loop above would also pass if nobody were left on the route, so at least one must have
	// parked there.
	EXPECT_GT(parked, 0);

	mission.StopMission();
	Pass(1);
	EXPECT_EQ(getaway.Velocity(), 0);
	// The getaway stands still once the mission is over, and would block the cars that are to
	// drive on.
	Get<ICarTrafficService>().Destroy(getaway);
	for (int second = 0; second < 60; ++second)
	{
		Pass(1);
		EXPECT_EQ(CountCrashes(), 0);
	}
	for (const CarController* car : Drivers())
		EXPECT_FALSE(IsAtRoadside(*car));
}

TEST_F(TrafficTest, AChaserStaysBehindWhomHeFollows)
{
	auto& traffic = Get<ICarTrafficService>();
	CarController& hunted = Put("GetawayCar", "0-0", "1-0", 1, 0.8f);
	auto& hunter = dynamic_cast<CarController&>(
		traffic.SpawnCarForChase(Model("GetawayCar"), hunted));
	hunter.State.PursuedCar = static_cast<ICar&>(hunted);
	for (int second = 0; second < 30; ++second)
	{
		Pass(1);
		// Checked each second, so the hunter may neither lose the other nor, by the next line, run
		// into him.
		EXPECT_LT(Distance(hunter.State.Position, hunted.State.Position), 60);
		EXPECT_EQ(CountCrashes(), 0);
	}
	hunted.State.StopForce = 1; // as webs do
	Pass(10);
	EXPECT_EQ(hunted.Velocity(), 0);
	EXPECT_NEAR(hunter.Velocity(), 0, 0.1f);

	hunted.Destroy();
	Pass(5); // nobody is left to follow
	EXPECT_GT(hunter.Velocity(), 1);
}

TEST_F(TrafficTest, KeepsOutOfStopAreas)
{
	Player.ForceMoveTo({70, 0, 70});
	Populate(20, 150);
	Pass(5);
	const Vector3 fight{70, 0, 35};
	auto& traffic = Get<ICarTrafficService>();
	SceneObject& area = traffic.AddStopArea(fight, 12);
	// Removing one area must not open the other, which the loop below watches.
	traffic.AddStopArea({35, 0, 70}, 12).Destroy(); // another fight, which is over
	const auto isInside = [&](const CarController* car) { return Distance(car->State.Position, fight) <= 12; };
	for (int second = 0; second < 60; ++second)
	{
		// Comes before Pass, so in the first round no time has gone by: cars that were inside must
		// be gone as soon as the area is there.
		EXPECT_TRUE(std::ranges::none_of(Drivers(), isInside));
		EXPECT_EQ(CountCrashes(), 0);
		Pass(1);
	}
	const auto isMoving = [](const CarController* car) { return car->Velocity() > 0; };
	// Keeping out must not mean that the whole town stops.
	EXPECT_GE(std::ranges::count_if(Drivers(), isMoving), 5);

	area.Destroy();
	bool isBack = false;
	for (int second = 0; second < 60 && !isBack; ++second)
	{
		Pass(1);
		isBack = std::ranges::any_of(Drivers(), isInside);
	}
	EXPECT_TRUE(isBack);
}

// Or else it would wait there until the fight is over.
TEST_F(TrafficTest, AChasedCarDrivesThroughStopAreas)
{
	const auto route = std::make_shared<RoadSystemMask>();
	route->Route = {"0-0", "1-0", "1-1", "0-1", "0-0"};
	// A car put on the road by hand has no mission that would reserve its route.
	Get<RoadsSystemService>().ReserveRoute(route);
	CarController& getaway = Put("GetawayCar", "0-0", "1-0", 0, 0.5f);
	auto& traffic = Get<ICarTrafficService>();
	traffic.AddStopArea(getaway.State.Position, 12);
	traffic.AddStopArea({70, 0, 35}, 12);
	std::set<const Road*> roads;
	for (int second = 0; second < 30; ++second)
	{
		Pass(1);
		roads.insert(getaway.State.CurrentRoad.Get());
	}
	// The route has four roads, so the car has been on each of them, although it began in the
	// middle of one area.
	EXPECT_EQ(roads.size(), 4u);
}

TEST_F(TrafficTest, GoesToThePoolAndBackWithoutAllocation)
{
	auto& traffic = Get<CarTrafficService>();
	traffic.PreCreateCars(2);
	const CarSpawnAreaSegment place{RoadFrom("0-1", "1-1"), 0, {0.1f, 0.1f}};
	const auto goOnce = [&] {
		SceneObject* car = traffic.TrySpawnTrafficCar(place);
		Pass(5); // also through a junction
		traffic.RemoveTrafficCar(*car->Find<CarController>());
	};
	// The first rounds may allocate, for what is kept and used again later. Only the two rounds
	// after the count is begun must do without.
	goOnce();
	goOnce();
	GlobalAudioPlayer::PlaySFX(SoundKey("carHorn")); // who is asked for sounds is made with the first, and drivers honk by chance
	// What was counted so far is dropped here; the call at the end tells what came since.
	CountAllocations();
	goOnce();
	goOnce();
	EXPECT_EQ(CountAllocations(), 0);
}

TEST_F(TrafficTest, APooledCarStartsAnew)
{
	auto& traffic = Get<CarTrafficService>();
	const auto drive = [&](int lane) {
		return traffic.TrySpawnTrafficCar({RoadFrom("0-1", "1-1"), lane, {0.1f, 0.1f}})->Find<CarController>();
	};
	CarController* car = drive(0);
	Pass(1);
	// What a driver was about to do must not be left over when the car comes out of the pool.
	car->State.ChangeLaneRequested = true; // in the middle of a change
	car->State.CurrentChangeLane = 1;
	Pass(0.5f);
	car->State.Health = 0;
	traffic.RemoveTrafficCar(*car);
	traffic.RemoveTrafficCar(*car); // once more changes nothing

	// The same object comes back, or the checks of its state would prove nothing.
	ASSERT_EQ(drive(0), car);
	EXPECT_EQ(car->State.CurrentLane, 0);
	EXPECT_EQ(car->Velocity(), 0);
	EXPECT_EQ(car->State.Health.Value(), 3);
	traffic.RemoveTrafficCar(*car); // before it drove at all
	ASSERT_EQ(drive(1), car);
	// The road runs east, so z tells the lane. The car must be there before a frame has passed,
	// and not where it last drove.
	EXPECT_NEAR(car->Object().Position().z, RoadFrom("0-1", "1-1").GetLane(1).Input.z, 0.01f);
	Pass(1);
	EXPECT_GT(car->Velocity(), 1);
	EXPECT_EQ(traffic.TrySpawnTrafficCar({RoadFrom("0-1", "1-1"), 1, {0.2f, 0.2f}}), nullptr); // it would stand on the other
}

TEST_F(TrafficTest, CarsOfAGoneSceneGoHome)
{
	Player.ForceMoveTo({70, 0, 70});
	Populate(20, 150);
	Pass(1);
	// The cars' roads go with this object, while the service that keeps the cars lives on.
	Scenes::Current().Find<RoadSystem>()->Object().Destroy();
	Pass(1);
	EXPECT_EQ(Drivers().size(), 0u);
}

// No car's state machine has these states by now.
TEST_F(TrafficTest, ACarCanBeSentToTheEndOfItsLaneAndTellsIfThereIsNoRoad)
{
	CarController& car = Put("Sedan", "0-1", "1-1", 0, 5);
	car.State.IsCutscenePlaying = true; // nothing else moves it
	Pass(0.1f);
	const RoadLane& lane = RoadFrom("0-1", "1-1").GetLane(0);
	ForceMoveCarState sent(car, Get<RoadsSystemService>());
	float nearest = lane.Length;
	// The smallest distance is kept, as the car may roll on past the end of the lane between two
	// looks.
	for (int frame = 0; frame < 1200 && nearest > 1; ++frame)
	{
		Engine.Frames(1);
		// The car's own machine doesn't know this state, so the test has to update it after each
		// frame.
		sent.OnUpdate();
		nearest = std::min(nearest, Distance(car.Object().Position(), lane.Output));
	}
	EXPECT_LE(nearest, 1);

	std::vector<LogLine>& logged = Log::Current().KeepLines();
	LostTargetCarState lost(car, Get<RoadsSystemService>());
	lost.Enter();
	// With a road the message names it; without one there is nothing to name, and Enter() must get
	// by with that.
	car.State.CurrentRoad = {};
	lost.Enter();
	ASSERT_EQ(logged.size(), 2u);
	EXPECT_THAT(logged[0].Message, testing::StartsWith("Lost next road after "));
	EXPECT_EQ(logged[1].Message, "Lost all roads");
}
