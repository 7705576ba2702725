#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSignals.h"
#include "tests/game/units/UnitWorld.h"

// How units walk through content/city/Street.json.

using namespace rooftop;

namespace {

struct WalkingTest : UnitWorld
{
	IUnit& Hero = SpawnHero("Korvex");
	const IUnitAttributesState& Attributes = Hero.State().Attributes();

	Vector3 Place() const { return Hero.Body().Position(); }
};

} // namespace

TEST_F(WalkingTest, AHeroRunsUpKerbsAndAlongWalls)
{
	Run(Hero, {0, 1}, 1);
	EXPECT_TRUE(Attributes.Has(UnitAttribute::Moving));
	const float before = Place().z;
	Run(Hero, {0, 1}, 0.5f);
	EXPECT_NEAR(Place().z - before, 0.5f * 9.375f, 0.2f) << "metres a second, for a run speed of 6";
	Pass(0.3f);
	EXPECT_FALSE(Attributes.Has(UnitAttribute::Moving));

	Run(Hero, {0, -1}, 1);
	Run(Hero, {1, 0}, 1.2f);
	EXPECT_NEAR(Place().y, 0.16f, 0.02f) << "up the kerb";
	const Vector3 wall = Place();
	Run(Hero, {0.7f, 0.7f}, 0.5f);
	EXPECT_NEAR(Place().x, wall.x, 0.05f);
	EXPECT_GT(Place().z, wall.z + 1);
}

TEST_F(WalkingTest, AHeroFallsFromATerraceAndLands)
{
	int landings = 0;
	const Subscription landed = Hero.Events().Subscribe<UnitLandedSignal>([&] { ++landings; });
	Hero.Body().Transform().SetPosition({8, 1.78f, -7});
	Pass(0.2f);
	EXPECT_TRUE(Hero.Body().IsGrounded());

	Run(Hero, {-1, 0}, 0.4f);
	EXPECT_TRUE(Attributes.Has(UnitAttribute::Falling));
	EXPECT_FALSE(Hero.State().IsOnGround());
	const Vector3 start = Hero.Body().StartFallingPosition();
	EXPECT_NEAR(start.y, 1.7f, 0.6f);
	Hero.State().Attributes().TryApply(UnitAttribute::InBattle);
	EXPECT_EQ(Hero.Body().StartFallingPosition(), start) << "whatever happens on the way";
	Pass(1);
	EXPECT_TRUE(Hero.State().IsOnGround());
	EXPECT_NEAR(Place().y, 0.16f, 0.02f);
	EXPECT_EQ(landings, 1);

	Hero.Body().Transform().SetPosition({0, 8, -30});
	while (!Attributes.Has(UnitAttribute::Landing))
		Pass(0.02f);
	Run(Hero, {0, 1}, 0.1f);
	EXPECT_TRUE(Attributes.Has(UnitAttribute::Landing)) << "from so high it takes a moment";
	EXPECT_FALSE(Hero.CanMove());
	Pass(1.5f);
	Run(Hero, {0, 1}, 0.1f);
	EXPECT_TRUE(Attributes.Has(UnitAttribute::Moving));
}

TEST_F(WalkingTest, AThugWalksAlongTheSameStreet)
{
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 3});
	Run(thug, {1, 0}, 2);
	EXPECT_NEAR(thug.Body().Position().y, 0.15f, 0.02f) << "up the kerb";
	Run(thug, {1, 0}, 3);
	EXPECT_LT(thug.Body().Position().x, 8) << "no wall lets him through";
}
