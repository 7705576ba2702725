/*
 * Checks how a unit's input is switched off and on, and where the unit points. Switching it off
 * makes the unit inactive and blocks movement and skills, and switching it on gives all of that
 * back. For the player the direction follows the stick of the input popup; when there is none, the
 * unit points where its body looks.
 */
#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitInput.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "game/units/SimpleBlobShadow.h"
#include "tests/game/units/UnitWorld.h"
#include "ui/battle/input/InputPopupViewModel.h"
#include "ui/navigation/IWindowModelsFactory.h"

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
	// While the input is off, the shadow must not follow the body's own transform; it does so
	// again once the input is back.
	EXPECT_NE(hero.Shadow()->FollowBone.Get(), &hero.Body().Transform());
	const Vector3 place = hero.Body().Position();
	Run(hero, {0, 1}, 0.3f);
	// Compared exactly: an order to run must not move him at all.
	EXPECT_EQ(hero.Body().Position(), place);

	hero.Input().EnableInput(true);
	EXPECT_EQ(hero.Shadow()->FollowBone.Get(), &hero.Body().Transform());
	Run(hero, {0, 1}, 0.3f);
	EXPECT_GT(hero.Body().Position().z, place.z + 1);
}

TEST_F(UnitInputTest, ThePlayersUnitPointsWhereTheStickLeads)
{
	IUnit& hero = SpawnHero("Korvex");
	Property<Vector2>& stick = Get<IWindowModelsFactory>().Build<InputPopupViewModel>(true)->Direction;
	stick = Vector2(1, 0);
	Pass(0.1f);
	EXPECT_EQ(hero.Input().Direction(), Vector3::Right);
	// The stick moves on while the input is disabled, but the last direction must stay.
	hero.State().SetDisableMovementInput(true);
	stick = Vector2(0, 1);
	Pass(0.1f);
	EXPECT_EQ(hero.Input().Direction(), Vector3::Right) << "nobody listens";
	hero.State().SetDisableMovementInput(false);
	stick = Vector2::Zero;
	Pass(0.1f);
	EXPECT_EQ(hero.Input().ReactiveDirection().Value(), Vector3::Zero);
	// ReactiveDirection tells the bare stick, here zero, while Direction never leaves the caller
	// without a heading and falls back to the body.
	EXPECT_EQ(hero.Input().Direction(), hero.Body().Forward());
}

TEST_F(UnitInputTest, WhoIsNotPointedAnywherePointsWhereHeLooks)
{
	// The player and an enemy must both answer this way, with nobody touching a stick.
	for (IUnit* unit : {&SpawnHero("Korvex"), &SpawnEnemy("Thug", {0, 0, 3})})
	{
		unit->Body().SetForward(Vector3::Right);
		EXPECT_EQ(unit->Input().Direction(), Vector3::Right);
	}
}
