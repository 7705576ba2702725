#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitInput.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "game/units/SimpleBlobShadow.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;

struct UnitInputTest : UnitWorld
{
};

TEST_F(UnitInputTest, TakesAUnitOutOfItsControllersHandsAndGivesItBack)
{
	IUnit& hero = SpawnHero("Korvex");
	hero.Input().EnableInput(false);
	EXPECT_FALSE(hero.IsActive());
	EXPECT_TRUE(hero.State().DisableMovementInput() && hero.State().DisableSkillInput());
	EXPECT_NE(hero.Shadow()->FollowBone.Get(), &hero.Body().Transform());
	const Vector3 place = hero.Body().Position();
	Run(hero, {0, 1}, 0.3f);
	EXPECT_EQ(hero.Body().Position(), place);

	hero.Input().EnableInput(true);
	EXPECT_EQ(hero.Shadow()->FollowBone.Get(), &hero.Body().Transform());
	Run(hero, {0, 1}, 0.3f);
	EXPECT_GT(hero.Body().Position().z, place.z + 1);
}

TEST_F(UnitInputTest, WhoIsNotPointedAnywherePointsWhereHeLooks)
{
	for (IUnit* unit : {&SpawnHero("Korvex"), &SpawnEnemy("Thug", {0, 0, 3})})
	{
		unit->Body().SetForward(Vector3::Right);
		EXPECT_EQ(unit->Input().Direction(), Vector3::Right);
	}
}
