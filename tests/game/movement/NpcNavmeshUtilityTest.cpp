/*
 * Asks for walkable places in the loaded street: random ones near a point, and ones to flee to
 * from a crime. A random search that finds nothing gives an empty result, while a flight without a
 * place throws.
 */
#include "game/movement/NpcNavmeshUtility.h"

#include "engine/Engine.h"
#include "engine/navigation/Navigation.h"
#include "engine/scene/Scenes.h"
#include "tests/ErrorOf.h"

using namespace rooftop;

namespace {

struct NpcNavmeshUtilityTest : testing::Test
{
	// Members are made before the body of the constructor runs, so the engine is there when the
	// scene is loaded.
	rooftop::Engine Engine;

	NpcNavmeshUtilityTest()
	{
		Scenes::Current().Load("Street");
		Engine.Frames(1);
	}
};

} // namespace

TEST_F(NpcNavmeshUtilityTest, PassersByStayOnThePavement)
{
	// The places are random, so one good answer would prove little. From x = 6 a distance of 4
	// could reach x = 2, which is on the road.
	for (int i = 0; i < 20; ++i)
	{
		const auto place = NpcNavmeshUtility::TryGetRandomWalkablePosition({6, 0.15f, 0}, {0, 4}, 6);
		ASSERT_TRUE(place);
		EXPECT_GT(place->x, 3.5f) << "the road ends there";
	}
	EXPECT_FALSE(NpcNavmeshUtility::TryGetRandomWalkablePosition({0, 100, 0}, {0, 4}, 2));
}

TEST_F(NpcNavmeshUtilityTest, TheyRunAwayFromACrime)
{
	const Vector3 crime{0, 0, 0};
	const Vector3 place = NpcNavmeshUtility::GetFarawayFromCrime(crime, Vector3::Forward, {15, 20}, 3);
	// 17.5 is the middle of the wanted distance of 15 to 20.
	EXPECT_NEAR(place.z, 17.5f, 3);
	// Fleeing 20 or more from z = -30 would end at -50 or beyond, so the place has to be brought
	// back into the street.
	const Vector3 beside = NpcNavmeshUtility::GetFarawayFromCrime({0, 0, -30}, -Vector3::Forward, {20, 25}, 3);
	EXPECT_GT(beside.z, -38) << "the street ends behind him";
	EXPECT_THAT(ErrorOf([] { NpcNavmeshUtility::GetFarawayFromCrime({0, 500, 0}, Vector3::Forward, {1, 2}, 1); }),
		testing::StartsWith("Not found point on navmesh to run from crime in (0.00, 500.00, 0.00)"));
}
