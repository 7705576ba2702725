/*
 * Tests colliders made from a mesh, by means of a gutter whose sides rise at 45 degrees. As a
 * plain mesh it is a thin, hollow surface; as a convex one it is filled up to a flat lid at height
 * 2. Rays, balls, bodies and characters each have to meet the shape that was asked for.
 */
#include "engine/physics/MeshCollider.h"

#include "base/Errors.h"
#include "base/records/Json.h"
#include "engine/rendering/Mesh.h"
#include "tests/engine/physics/PhysicsFixture.h"

#include <gmock/gmock.h>

using namespace rooftop;

namespace {

// A gutter: two slopes that meet in a line.
std::shared_ptr<Mesh> MakeGutter()
{
	auto mesh = std::make_shared<Mesh>();
	mesh->Vertices = {{-2, 2, -5}, {-2, 2, 5}, {0, 0, -5}, {0, 0, 5}, {2, 2, -5}, {2, 2, 5}};
	mesh->Triangles = {0, 1, 2, 2, 1, 3, 2, 3, 4, 4, 3, 5};
	return mesh;
}

struct MeshColliderTest : PhysicsTest
{
	MeshCollider& Add(bool isConvex)
	{
		SceneObject& object = World.Create("mesh");
		// Stays inactive until the mesh and the convex switch are both set, so the collider never
		// goes live half prepared.
		object.SetActive(false);
		auto& collider = object.Add<MeshCollider>();
		collider.Mesh = MakeGutter();
		collider.IsConvex = isConvex;
		object.SetActive(true);
		return collider;
	}

	float HeightOfFloor() { return Physics.CastRay({{0, 9, 0}, {0, -1, 0}}, 20)->Point.y; }
};

} // namespace

TEST_F(MeshColliderTest, IsHollowUnlessItIsConvex)
{
	MeshCollider& gutter = Add(false);
	EXPECT_NEAR(HeightOfFloor(), 0, 1e-4f);
	// The middle of the ball is 1 / sqrt(2), about 0.71, away from both sides, so 0.5 fits and 0.8
	// doesn't.
	EXPECT_TRUE(Physics.IsFree(Volume::Sphere(Vector3(0, 1, 0), 0.5)));
	EXPECT_FALSE(Physics.IsFree(Volume::Sphere(Vector3(0, 1, 0), 0.8)));
	const auto ball = Physics.Cast(Volume::Sphere(Vector3(0, 9, 0), 0.5), {0, -1, 0}, 20);
	// For the same reason a ball of 0.5 comes to rest with its middle about 0.71 above the line.
	EXPECT_NEAR(ball->Distance, 9 - 0.5f * std::sqrt(2.0f), 1e-4f);
	EXPECT_EQ(gutter.ClosestPoint({0.5f, 1.5f, 0}), Vector3(1, 1, 0));
	gutter.Object().Destroy();
	RunSteps(1);

	MeshCollider& wedge = Add(true);
	EXPECT_NEAR(HeightOfFloor(), 2, 1e-4f);
	EXPECT_FALSE(Physics.IsFree(Volume::Sphere(Vector3(0, 1, 0), 0.5)));
	EXPECT_EQ(wedge.ClosestPoint({0, 5, 0}), Vector3(0, 2, 0));
	EXPECT_EQ(wedge.Bounds().Size(), Vector3(4, 2, 10));
}

TEST_F(MeshColliderTest, WithoutAMeshStopsNobody)
{
	MeshCollider& gutter = Add(false);
	gutter.Mesh = nullptr;
	gutter.Object().SetPosition({0, 1, 0});
	SphereCollider& ball = AddSphere({1, 3, 0}, 0.5f);
	ball.Object().Add<Rigidbody>();
	RunSteps(100);
	EXPECT_LT(ball.Object().Position().y, 0);
	EXPECT_FALSE(Physics.CastRay({{0, 9, 0}, {0, -1, 0}}, 9));
	EXPECT_THAT(Logged, testing::Contains(testing::Field(&LogLine::Message, "A mesh collider has no mesh.")));
	// The last corner asks for vertex 1, but there is only vertex 0.
	EXPECT_THROW(ReadDocument<Mesh>(R"({ "Vertices": [{}], "Triangles": [0, 0, 1] })"), ConfigurationException);
}

TEST_F(MeshColliderTest, CarriesBodiesAndCharacters)
{
	Add(false);
	// The ball and the hero are 6 apart along the gutter, so that neither gets in the other's way.
	auto& ball = AddSphere({0.3f, 3, -3}, 0.5f).Object().Add<Rigidbody>();
	CharacterController& hero = AddCharacter({0, 2, 3});
	for (int i = 0; i < 200; ++i)
	{
		hero.Move({0, -0.1f, 0});
		RunSteps(1);
	}
	EXPECT_NEAR(ball.Object().Position().y, 0.5f * std::sqrt(2.0f), 0.05f);
	// The hero's round end counts as 0.31 with its skin. Its middle is thus about 0.44 high, and
	// the foot is 0.3 below that.
	EXPECT_NEAR(hero.Object().Position().y, 0.31f * std::sqrt(2.0f) - 0.3f, 0.02f);
	EXPECT_TRUE(hero.IsGrounded());
}
