/*
 * Asks the fixture's physics world what rays, swept shapes and volumes meet, and compares the
 * answers with colliders whose places are known. A test adds its colliders first, then searches
 * through the shared Physics member. Searches for several results take an array from the caller,
 * whose length caps their number, and NamesOf turns the results into names so that their order can
 * be checked.
 */
#include "tests/engine/physics/PhysicsFixture.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

template<class T>
std::vector<std::string> NamesOf(std::span<T> found)
{
	std::vector<std::string> names;
	for (const T& item : found)
	{
		if constexpr (std::is_same_v<T, CastHit>)
			names.push_back(item.Collider->Object().Name());
		else
			names.push_back(item->Object().Name());
	}
	return names;
}

} // namespace

TEST_F(PhysicsTest, RaysTellWhatTheyMeet)
{
	AddFloor();
	// The direction has a length of 2, yet the distance is 5: it is measured in world units, not
	// in multiples of the direction.
	const auto hit = Physics.CastRay({{3, 5, 4}, {0, -2, 0}}, 10);
	ASSERT_TRUE(hit);
	EXPECT_EQ(hit->Collider->Object().Name(), "floor");
	EXPECT_FLOAT_EQ(hit->Distance, 5);
	EXPECT_EQ(hit->Point, Vector3(3, 0, 4));
	EXPECT_EQ(hit->Normal, Vector3::Up);

	EXPECT_FALSE(Physics.CastRay({{3, 5, 4}, {0, -1, 0}}, 4.9f)) << "too short";
	EXPECT_FALSE(Physics.CastRay({{3, 5, 4}, {0, 1, 0}}, INFINITY));
	EXPECT_TRUE(Physics.CastRay({{3, 5, 4}, {0, -1, 0}}, INFINITY));
	EXPECT_FALSE(Physics.CastRay({{3, 5, 4}, Vector3::Zero}, 10)) << "leads nowhere";
	EXPECT_TRUE(Physics.CastLine({0, 1, 0}, {0, -1, 0}));
	EXPECT_FALSE(Physics.CastLine({0, 1, 0}, {0, 0.01f, 0}));
}

TEST_F(PhysicsTest, RaysThatStartOnAFaceMeetItThere)
{
	AddBox({-10, -1, -10}, {10, 0, 10});
	const Vector3 start(3, 0, 4);
	// The start lies on the top face at y = 0, so even rays that lead away from the box or along
	// its face must report distance 0.
	for (const Vector3& direction : {-Vector3::Up, Vector3::Up, Vector3::Right})
	{
		const auto hit = Physics.CastRay({start, direction}, 5);
		ASSERT_TRUE(hit);
		EXPECT_EQ(hit->Distance, 0);
		EXPECT_EQ(hit->Point, start) << direction.y;
	}
}

TEST_F(PhysicsTest, AnswersComeByDistanceThenByAge)
{
	for (const char* name : {"far", "first twin", "second twin", "near"})
	{
		// The second letter tells "far" from "first twin": far stands at 8, near at 2 and both
		// twins at 5.
		const float x = name[0] == 'f' && name[1] == 'a' ? 8 : name[0] == 'n' ? 2 : 5;
		AddBox({x, -1, -1}, {x + 1, 1, 1}, name);
	}
	std::array<CastHit, 8> buffer;
	const Ray ray = {{0, 0, 0}, Vector3::Right};
	EXPECT_THAT(NamesOf(Physics.CastRay(buffer, ray, 20)),
		ElementsAre("near", "first twin", "second twin", "far"));
	const std::span small = std::span(buffer).first(2);
	EXPECT_THAT(NamesOf(Physics.CastRay(small, ray, 20)), ElementsAre("near", "first twin"));
	EXPECT_THAT(NamesOf(Physics.CastRay({}, ray, 20)), IsEmpty());

	std::array<Collider*, 3> found;
	// The sphere spans x from -1 to 11 and meets all four boxes. With room for three, the
	// youngest, "near", drops out, since this search orders by age and not by distance.
	EXPECT_THAT(NamesOf(Physics.FindIn(found, Volume::Sphere(Vector3(5, 0, 0), 6))),
		ElementsAre("far", "first twin", "second twin"));
}

TEST_F(PhysicsTest, WhatTheyStartIn)
{
	AddBox({-1, -1, -1}, {1, 1, 1}, "around");
	AddSphere({0, 0, 0}, 2, "ball");
	AddBox({5, -1, -1}, {6, 1, 1}, "wall");
	std::array<CastHit, 8> buffer;
	EXPECT_THAT(NamesOf(Physics.CastRay(buffer, {{0, 0, 0}, Vector3::Right}, 20)), ElementsAre("wall"));
	// Unlike the ray above, a moved shape also reports what it overlaps at the start: distance 0,
	// its own centre as the point and a normal against the direction.
	const auto hits = Physics.Cast(buffer, Volume::Sphere(Vector3::Zero, 0.5), Vector3::Right, 20);
	EXPECT_THAT(NamesOf(hits), ElementsAre("around", "ball", "wall"));
	EXPECT_EQ(hits[0].Distance, 0);
	EXPECT_EQ(hits[0].Point, Vector3::Zero);
	EXPECT_EQ(hits[0].Normal, -Vector3::Right);
	EXPECT_FLOAT_EQ(hits[2].Distance, 4.5f);
}

TEST_F(PhysicsTest, FiltersByLayerAndTrigger)
{
	AddBox({2, -1, -1}, {3, 1, 1}, "ghost").Object().SetLayer(Names.Find("Ignore Raycast"));
	AddBox({4, -1, -1}, {5, 1, 1}, "area").IsTrigger = true;
	AddBox({6, -1, -1}, {7, 1, 1}, "enemy").Object().SetLayer(Names.Find("Enemy"));
	AddBox({8, -1, -1}, {9, 1, 1}, "wall").Object().SetLayer(Names.Find("Stage"));
	auto meet = [&](const SearchFilter& filter) {
		static std::array<CastHit, 8> buffer;
		return NamesOf(Physics.CastRay(buffer, {{0, 0, 0}, Vector3::Right}, 20, filter));
	};
	EXPECT_THAT(meet({}), ElementsAre("area", "enemy", "wall"));
	EXPECT_THAT(meet(LayerMask::Everything), ElementsAre("ghost", "area", "enemy", "wall"));
	EXPECT_THAT(meet({LayerMask::Everything, false}), ElementsAre("ghost", "enemy", "wall"));
	EXPECT_THAT(meet(Names.Mask({"Enemy", "Stage"})), ElementsAre("enemy", "wall"));
	EXPECT_THAT(meet(LayerMask()), IsEmpty());
}

TEST_F(PhysicsTest, FindsThingsWhereTheyAreNow)
{
	SceneObject& car = World.Create("car");
	BoxCollider& box = World.Create("hull", &car).Add<BoxCollider>();
	box.Object().SetLocalPosition({0, 1, 0});
	auto isThere = [&](const Vector3& place) { return !Physics.IsFree(Volume::Sphere(place, 0.1)); };
	EXPECT_TRUE(isThere({0, 1, 0}));

	// No step runs between the move and the search, so the search must not rely on places from the
	// last step.
	for (int i = 1; i < 5; ++i)
	{
		car.SetPosition({20.0f * i, 0, 0});
		EXPECT_TRUE(isThere({20.0f * i, 1, 0}));
		EXPECT_FALSE(isThere({20.0f * (i - 1), 1, 0}));
	}
	// The car stands at x = 80; a quarter turn about z swings the hull's offset from (0, 1, 0) to
	// (-1, 0, 0), hence 79.
	car.SetRotation(Quaternion::FromEuler({0, 0, 90}));
	EXPECT_TRUE(isThere({79, 0, 0}));
	// Scaling takes both the offset and the width to 4: the hull now spans x from 74 to 78.
	car.SetLocalScale({4, 4, 4});
	EXPECT_TRUE(isThere({74.5f, 0, 0}));
	EXPECT_FLOAT_EQ(box.Bounds().Size().x, 4);
	// The box's own y points along the world's x, so 2 times the scale of 4 makes 8.
	box.Size = Vector3(1, 2, 1);
	EXPECT_FLOAT_EQ(box.Bounds().Size().x, 8);

	car.SetActive(false);
	EXPECT_FALSE(isThere({76, 0, 0}));
	car.SetPosition({0, 0, 0});
	car.SetActive(true);
	EXPECT_TRUE(isThere({-4, 0, 0}));
	car.Destroy();
	RunSteps(1);
	EXPECT_FALSE(isThere({-4, 0, 0}));
}

TEST_F(PhysicsTest, ClosestPoints)
{
	BoxCollider& box = AddBox({0, 0, 0}, {2, 2, 2});
	EXPECT_EQ(box.ClosestPoint({5, 1, 1}), Vector3(2, 1, 1));
	EXPECT_EQ(box.ClosestPoint({3, 3, 3}), Vector3(2, 2, 2));
	EXPECT_EQ(box.ClosestPoint({1.5f, 1, 1}), Vector3(1.5f, 1, 1)) << "inside";
	// The box turns about its centre (1, 1, 1), so that an edge faces +x, half a diagonal or the
	// root of 2 away.
	box.Object().SetRotation(Quaternion::FromEuler({0, 45, 0}));
	EXPECT_EQ(box.ClosestPoint({5, 1, 1}), Vector3(1 + std::sqrt(2.0f), 1, 1));
	EXPECT_EQ(AddSphere({0, 0, 0}, 2).ClosestPoint({0, 5, 0}), Vector3(0, 2, 0));
	auto& capsule = World.Create("capsule").Add<CapsuleCollider>();
	capsule.Height = 4;
	EXPECT_EQ(capsule.ClosestPoint({3, 1, 0}), Vector3(0.5f, 1, 0));
	EXPECT_EQ(capsule.ClosestPoint({0, -5, 0}), Vector3(0, -2, 0));
}

TEST_F(PhysicsTest, RefusesWhatIsNotANumber)
{
	BoxCollider& box = AddBox({0, 0, 0}, {2, 2, 2}, "crate");
	try
	{
		box.Size = Vector3(1, NAN, 1);
		FAIL();
	}
	catch (const ArgumentException& error)
	{
		EXPECT_STREQ(error.what(), "crate, BoxCollider: Size can't be what is not a number.");
	}
	EXPECT_EQ(box.Size, Vector3(2, 2, 2));
	EXPECT_THROW(Physics.CastRay({{0, 0, NAN}, Vector3::Up}, 1), ArgumentException);
	auto& body = box.Object().Add<Rigidbody>();
	try
	{
		body.SetVelocity({0, INFINITY, 0});
		FAIL();
	}
	catch (const ArgumentException& error)
	{
		EXPECT_THAT(error.what(), testing::HasSubstr("RefusesWhatIsNotANumber"));
	}

	// A bad position doesn't throw here: the collider keeps its last place and one line is logged.
	box.Object().SetPosition({NAN, 0, 0});
	EXPECT_FALSE(Physics.IsFree(Volume::Sphere(Vector3(1, 1, 1), 0.1))) << "the collider stays";
	ASSERT_EQ(Logged.size(), 1u);
	EXPECT_EQ(Logged[0].About, "crate");
}
