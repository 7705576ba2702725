/*
 * Checks the walkable mesh from baking to use: nearest places, paths, obstacles, agents that
 * follow paths, and storage. The fixture builds a yard from boxes, but a test must call Bake
 * before anything can be found, and boxes that should count must be added before that. Paths are
 * asked for directly or through agents, which work when RunSteps moves the physics on. Many
 * expected numbers come from the 0.4 m that the mesh keeps from edges and walls.
 */
#include "engine/navigation/Navigation.h"

#include "base/Errors.h"
#include "base/records/Json.h"
#include "engine/navigation/NavigationAgent.h"
#include "engine/navigation/NavigationBaker.h"
#include "engine/navigation/NavigationGround.h"
#include "engine/navigation/NavigationObstacle.h"
#include "engine/navigation/NavigationSurface.h"
#include "tests/Allocations.h"
#include "tests/ErrorOf.h"
#include "tests/engine/physics/PhysicsFixture.h"

using namespace rooftop;

namespace {

constexpr float Nan = std::numeric_limits<float>::quiet_NaN();

// A yard of 40 m by 20 m, a wall across it with a gate at its northern end, and a road beyond.
struct NavigationTest : PhysicsTest
{
	rooftop::Navigation& Navigation = rooftop::Navigation::Current();
	AreaMask Walkable;
	NavigationPath Path;
	const Vector3 West = {-10, 0, 0};
	const Vector3 East = {10, 0, 0};

	NavigationTest()
	{
		// Names must be set before a mask can be made from them.
		NavigationAreas::Current().SetNames({"Nothing", "Walkable", "Road"});
		Walkable = NavigationAreas::Current().Mask({"Walkable"});
		AddBox({-20, -1, -10}, {20, 0, 10});
		// The wall ends at z = 7 and the yard at z = 10, which leaves a gate of 3 m.
		AddBox({-1, 0, -10}, {1, 4, 7}, "wall");
		AddBox({20, -1, -10}, {30, 0, 10}).Object().Add<NavigationGround>().Area = "Road";
	}

	NavigationSurface& Bake()
	{
		SceneObject& object = World.Create("Navigation");
		// The object stays inactive until the surface has its mesh, so the surface is never
		// switched on without one.
		object.SetActive(false);
		auto& surface = object.Add<NavigationSurface>();
		surface.Mesh = std::make_shared<NavigationMesh>(NavigationBaker().Bake());
		object.SetActive(true);
		return surface;
	}

	NavigationAgent& AddAgent(const Vector3& place)
	{
		SceneObject& object = World.Create("agent");
		object.SetPosition(place);
		return object.Add<NavigationAgent>();
	}

	// The place is the middle of the car. At a height of 1.5 m it stands on the ground with y =
	// 0.75.
	NavigationObstacle& AddCar(const Vector3& place)
	{
		SceneObject& object = World.Create("car");
		object.SetPosition(place);
		auto& obstacle = object.Add<NavigationObstacle>();
		obstacle.Size = {2, 1.5f, 4};
		return obstacle;
	}

	// How long the path is, and how near it comes to a point.
	float Length() const
	{
		float length = 0;
		for (std::size_t i = 1; i < Path.Corners.size(); ++i)
			length += Distance(Path.Corners[i - 1], Path.Corners[i]);
		return length;
	}
	float DistanceTo(const Vector3& point) const
	{
		// Stays at 1000 if the path has fewer than two corners.
		float nearest = 1000;
		for (std::size_t i = 1; i < Path.Corners.size(); ++i)
			for (float part = 0; part <= 1; part += 0.01f)
				nearest = std::min(nearest, Distance(Mix(Path.Corners[i - 1], Path.Corners[i], part), point));
		return nearest;
	}
};

} // namespace

TEST_F(NavigationTest, FindsTheNearestPlaceToStand)
{
	AddBox({-15, 0, -5}, {-11, 12, -1}, "tower");
	Bake();
	EXPECT_NEAR(Navigation.FindNearest({-8, 1, 3}, 2)->y, 0, 0.06f);
	// The yard ends at x = -20 and the mesh 0.4 m before it, so the place is 3.4 m away: within a
	// reach of 4, but not of 3.
	EXPECT_NEAR(Navigation.FindNearest({-23, 0, 3}, 4)->x, -19.6f, 0.01f);
	EXPECT_FALSE(Navigation.FindNearest({-23, 0, 3}, 3)) << "3.4 m away";
	EXPECT_NEAR(Navigation.FindNearest({-23, 0, 3}, 1e9f)->x, -19.6f, 0.01f) << "at once";
	// The reach of 50 doesn't help here: height is limited separately from it.
	EXPECT_FALSE(Navigation.FindNearest({-8, -6, 3}, 50)) << "too far below";
	EXPECT_NEAR(Navigation.FindNearest({-11.5f, 0, -3}, 50)->x, -10.6f, 0.01f) << "not inside the tower";
	EXPECT_NEAR(Navigation.FindNearest({-13, 12, -3}, 1)->y, 12, 0.06f) << "but on it";

	const AreaMask road = NavigationAreas::Current().Mask({"Road"});
	EXPECT_NEAR(Navigation.FindNearest({10, 0, 3}, 50, road)->x, 20, 0.21f);
	// The road begins 10 m away, just beyond this reach.
	EXPECT_FALSE(Navigation.FindNearest({10, 0, 3}, 9, road));
	// An empty mask allows no area, even though there is walkable ground right here.
	EXPECT_FALSE(Navigation.FindNearest({10, 0, 3}, 9, AreaMask()));
}

TEST_F(NavigationTest, TellsHowFarAPathLeads)
{
	AddBox({-20, 0, -10}, {-16, 8, -6}, "roof");
	Navigation.FindPath(West, East, Walkable, Path);
	EXPECT_EQ(Path.Status, PathStatus::None) << "nothing is baked yet";
	Bake();
	Navigation.FindPath(West, East, Walkable, Path);
	EXPECT_EQ(Path.Status, PathStatus::Complete);
	// The path bends at (-1.4, 7.4) and (1.4, 7.4), 0.4 m from the wall's corners. That makes two
	// stretches of about 11.35 m and 2.8 m between them, about 25.5 m in all.
	EXPECT_NEAR(Length(), 2 * std::hypot(8.6f, 7.4f) + 2.8f, 0.3f) << "through the gate";

	// The roof has a mesh of its own but no way up, so the path leads only part of the way.
	Navigation.FindPath(West, {-18, 8, -8}, Walkable, Path);
	EXPECT_EQ(Path.Status, PathStatus::Partial);
	Navigation.FindPath(West, {25, 0, 0}, Walkable, Path);
	EXPECT_EQ(Path.Status, PathStatus::Partial) << "the road isn't allowed";
	EXPECT_NEAR(Path.Corners.back().x, 20, 0.21f);
	Navigation.FindPath(West, {25, 0, 0}, AreaMask::Everything, Path);
	EXPECT_EQ(Path.Status, PathStatus::Complete);
	// Nothing to stand on is near the goal. The corners of the earlier path must be cleared, as
	// Path is used again and again.
	Navigation.FindPath(West, {0, 50, 0}, Walkable, Path);
	EXPECT_EQ(Path.Status, PathStatus::None);
	EXPECT_TRUE(Path.Corners.empty());
	EXPECT_THAT(ErrorOf([&] { Navigation.FindPath(West, {0, Nan, 0}, Walkable, Path); }),
		testing::HasSubstr("end of a path"));
}

TEST_F(NavigationTest, LeadsAroundObstaclesThatAreSwitchedOn)
{
	Bake();
	NavigationObstacle& car = AddCar({-10, 0.75f, 0});
	const Vector3 south = {-10, 0, -6};
	const Vector3 north = {-10, 0, 6};
	auto distance = [&] {
		Navigation.FindPath(south, north, Walkable, Path);
		EXPECT_EQ(Path.Status, PathStatus::Complete);
		// Taken down to the ground, because the car's position is its middle.
		return DistanceTo(car.Object().Position() - Vector3(0, 0.75f, 0));
	};
	// Half the car's width is 1 m, and the path keeps a little more than 0.4 m from its side.
	// Turned across, half its length counts instead, hence 2.45 below.
	EXPECT_NEAR(distance(), 1.45f, 0.1f) << "beside it";
	// Start, two bends beside the car, and end.
	EXPECT_EQ(Path.Corners.size(), 4u);
	car.Object().SetRotation(Quaternion::FromEuler({0, 90, 0}));
	EXPECT_NEAR(distance(), 2.45f, 0.1f) << "now it stands across";
	// This car covers x from -14 to -12 and the turned one from -12 to -8, so the shorter way
	// round is on the other side.
	AddCar({-13, 0.75f, 0});
	distance();
	EXPECT_GT(Path.Corners[1].x, -10) << "another one blocks that side";
	car.SetEnabled(false);
	EXPECT_NEAR(distance(), 0, 0.1f);

	// The car fills the gate from z = 7 to 10. An obstacle that leaves no way around doesn't make
	// the goal unreachable: the path is still complete.
	AddCar({0, 0.75f, 8.5f}).Size = {2, 2, 3};
	Navigation.FindPath(West, East, Walkable, Path);
	EXPECT_EQ(Path.Status, PathStatus::Complete) << "no room beside it in the gate";
}

TEST_F(NavigationTest, AgentsWalkWhereTheyAreSent)
{
	Bake();
	NavigationAgent& agent = AddAgent(West);
	agent.Speed = 2;
	agent.AngularSpeed = 90;
	agent.StoppingDistance = 1;
	agent.SetDestination({-10, 0, 6});
	EXPECT_TRUE(agent.IsPathPending());
	RunSteps(1);
	EXPECT_FALSE(agent.IsPathPending());
	// One step of 0.02 s at speed 2 covers 0.04 of the 6 m. Fifty steps make 2 m, which is the
	// position expected next.
	EXPECT_NEAR(agent.RemainingDistance(), 5.96f, 0.01f);
	RunSteps(49);
	EXPECT_NEAR(agent.Object().Position().z, 2, 0.01f);
	agent.IsStopped = true;
	RunSteps(10);
	EXPECT_NEAR(agent.Object().Position().z, 2, 0.01f);
	agent.IsStopped = false;
	RunSteps(200);
	EXPECT_NEAR(agent.Object().Position().z, 5, 0.01f) << "as near as it wants";

	agent.SetDestination(West);
	RunSteps(50);
	// Turning back takes 180 degrees, and one second at 90 degrees per second does half of that.
	EXPECT_NEAR(Angle(agent.Object().Forward(), {0, 0, 1}), 90, 1) << "it turns as fast as it can";
	agent.ResetPath();
	EXPECT_EQ(agent.RemainingDistance(), 0);
	RunSteps(1);
	// It had walked 2 m back from z = 5 while still turning. After the reset it stays there.
	EXPECT_NEAR(agent.Object().Position().z, 3, 0.01f);
}

TEST_F(NavigationTest, AgentsCanGoAheadOfTheirObjects)
{
	NavigationSurface& surface = Bake();
	NavigationAgent& agent = AddAgent(West);
	agent.UpdatesPosition = false;
	agent.UpdatesRotation = false;
	agent.SetDestination(East);
	RunSteps(50);
	EXPECT_EQ(agent.Object().Position(), West);
	// The agent itself has walked for one second, at its default speed of 3.5, while the object
	// stayed behind.
	EXPECT_NEAR(Distance(agent.NextPosition(), West), 3.5f, 0.01f);
	EXPECT_TRUE(agent.Warp(East));
	EXPECT_EQ(agent.Object().Position(), agent.NextPosition());
	// Moves only the agent, whereas Warp takes the object along.
	agent.SetNextPosition(West);
	EXPECT_NEAR(Distance(agent.Object().Position(), East), 0, 0.1f);
	// A warp to where no mesh is fails and takes the agent off the mesh, so it must be warped back
	// before it can walk again.
	EXPECT_FALSE(agent.Warp({0, 50, 0}));
	EXPECT_FALSE(agent.IsOnMesh());

	agent.Warp(West);
	agent.SetDestination(East);
	RunSteps(1);
	surface.SetEnabled(false);
	RunSteps(1);
	EXPECT_FALSE(agent.IsOnMesh()) << "the scene's mesh is gone";
	// The agent finds its way back onto the mesh by itself in the next step.
	surface.SetEnabled(true);
	RunSteps(1);
	EXPECT_TRUE(agent.IsOnMesh());
}

TEST_F(NavigationTest, AgentsLeaveAreasThatTheyMayNotUse)
{
	Bake();
	NavigationAgent& agent = AddAgent({29, 0, 0});
	agent.Areas = Walkable;
	agent.SetDestination(East);
	RunSteps(1);
	// Its own ground isn't allowed, yet the path is complete: the agent may leave a forbidden
	// area, here 19 m from x = 29 to 10.
	EXPECT_EQ(agent.Status(), PathStatus::Complete);
	EXPECT_NEAR(agent.RemainingDistance(), 19, 0.1f);
	RunSteps(300);
	EXPECT_EQ(agent.Object().Position(), East);
}

TEST_F(NavigationTest, CostsNoMemory)
{
	Bake();
	AddCar({-10, 0.75f, 3});
	NavigationAgent& agent = AddAgent(West);
	auto walk = [&] {
		for (const Vector3& goal : {East, West, Vector3(-10, 0, 6)})
		{
			Navigation.FindPath(West, goal, Walkable, Path);
			agent.SetDestination(goal);
			RunSteps(20);
		}
	};
	// The first round lets buffers grow to the size they need. The count is then started anew, so
	// the second round must get by without any allocation.
	walk();
	CountAllocations();
	walk();
	EXPECT_EQ(CountAllocations(), 0);
}

TEST_F(NavigationTest, NoticesDamagedTiles)
{
	const NavigationMesh mesh = NavigationBaker().Bake();
	std::string text = WriteDocument(mesh);
	EXPECT_EQ(ReadDocument<NavigationMesh>(text)->Tiles[0], mesh.Tiles[0]);
	char& letter = text[text.size() / 2];
	// Always changes the letter, whatever it was, and leaves the length of the text alone.
	letter = letter == 'A' ? 'B' : 'A';
	EXPECT_THAT(ErrorOf([&] { ReadDocument<NavigationMesh>(text); }), testing::HasSubstr("is damaged"));
	// Both tiles are sound by themselves, but they claim the same place in the mesh.
	const std::string twice = WriteDocument(NavigationMesh{.Tiles = {mesh.Tiles[0], mesh.Tiles[0]}});
	EXPECT_THAT(ErrorOf([&] { ReadDocument<NavigationMesh>(twice); }), testing::HasSubstr("lie in one place"));
}

TEST_F(NavigationTest, NoMeshIsBakedOfNothing)
{
	// The baker is given a single object with nothing beneath it, so the yard around it doesn't
	// count.
	EXPECT_THROW(NavigationBaker(World.Create("Sky")).Bake(), InvalidOperationException);
}
