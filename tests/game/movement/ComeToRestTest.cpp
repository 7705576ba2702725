/*
 * Tests that a unit told to come to rest lands first and then stands with its input switched off.
 * While the task is pending the unit is invulnerable and takes neither movement nor skill input.
 * The tests lift a hero off the street, start the task and let time pass, both from a plain fall
 * and from gliding. If somebody else sets the unit's input meanwhile, the task has to end early
 * and leave that choice alone.
 */
#include "game/movement/ComeToRest.h"

#include "engine/animation/Animator.h"
#include "engine/flow/Flows.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitInput.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillParameters.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSkin.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;

struct ComeToRestTest : UnitWorld
{
	float Height() { return Hero.Body().Position().y - _street; }

	// After 0.2 s he must still be above 5, or there would be no fall left to test. A failed
	// ASSERT only leaves this method, and the calling test goes on.
	void Lift()
	{
		Hero.Body().Transform().SetPosition(Hero.Body().Position() + Vector3::Up * 8);
		Pass(0.2f);
		ASSERT_GT(Height(), 5);
	}

	IUnit& Hero = SpawnHero("Korvex");
	Flows Owner;

private:
	// Declared after Hero because members are initialised in this order, and this one reads his
	// height at the spawn.
	float _street = Hero.Body().Position().y;
};

TEST_F(ComeToRestTest, WhoIsInTheAirLandsFirst)
{
	Lift();
	Task<> rest = Owner.Start(ComeToRest(Hero));
	Pass(0.2f);
	EXPECT_TRUE(rest.IsPending() && Hero.State().DisableMovementInput() && Hero.State().DisableSkillInput());
	EXPECT_TRUE(Hero.State().Attributes().Has(UnitAttribute::Invulnerable));
	Pass(3);
	EXPECT_FALSE(rest.IsPending() || Hero.IsActive() || Hero.State().Attributes().Has(UnitAttribute::Invulnerable));
	EXPECT_LT(Height(), 0.2f);
	EXPECT_TRUE(Hero.Skin().Transform()->Find<Animator>()->GetBool("isGrounded"));
	EXPECT_FALSE(Hero.State().IsSitting());

	// The first rest left his input off. It is switched on again to show that a second rest, begun
	// on the ground, ends at once and still switches it off.
	Hero.Input().EnableInput(true);
	Pass(0.1f);
	EXPECT_FALSE(Owner.Start(ComeToRest(Hero)).IsPending()) << "he stands already";
	EXPECT_FALSE(Hero.IsActive());
}

TEST_F(ComeToRestTest, WhoGlidesFallsAndLandsToo)
{
	struct Case { const char* Glider; bool UsesSkill; };
	for (const Case& is : {Case{"Vurever", false}, Case{"Vurever", true}, Case{"Zovozizad", false}, Case{"Zovozizad", true}})
	{
		SCOPED_TRACE(std::string(is.Glider) + (is.UsesSkill ? " during a skill" : " in flight"));
		IUnit& hero = SpawnHero(is.Glider, {0, 0, 3});
		Pass(0.2f);
		const float street = hero.Body().Position().y;
		hero.Body().Transform().SetPosition(hero.Body().Position() + Vector3::Up * 15);
		hero.State().Attributes().TryApply(UnitAttribute::GlidingInAir);
		Pass(0.3f);
		ASSERT_EQ(hero.Movement().CurrentMoveTactic(), "FlightMovementState");
		if (is.UsesSkill)
		{
			// The skill replaces the flight state with an empty one, so the free fall below has to
			// be reached from either state.
			hero.CombatManager().ActiveSkills().Get("KorvexEvade")->Use(ButtonState::Press, {});
			Pass(0.1f);
			ASSERT_EQ(hero.Movement().CurrentMoveTactic(), "EmptyMovementState");
		}

		Task<> rest = Owner.Start(ComeToRest(hero));
		Pass(0.1f);
		EXPECT_TRUE(rest.IsPending());
		EXPECT_EQ(hero.Movement().CurrentMoveTactic(), "FreeFallMovementState");
		Pass(4);
		EXPECT_FALSE(rest.IsPending() || hero.IsActive() || hero.State().GlidingInAir());
		EXPECT_LT(hero.Body().Position().y - street, 0.2f);
		// The four cases spawn at the same place, so each hero has to go before the next one
		// comes.
		hero.Body().Destroy();
		Pass(0.1f);
	}
}

TEST_F(ComeToRestTest, WhoeverTakesTheUnitOverMeanwhileKeepsIt)
{
	// True comes first because he then falls back to the street, where the second Lift begins.
	// With false he still hangs in the air after 3 seconds.
	for (bool isEnabled : {true, false})
	{
		Lift();
		Task<> rest = Owner.Start(ComeToRest(Hero));
		Pass(0.1f);
		Hero.Input().EnableInput(isEnabled);
		Pass(0.1f);
		EXPECT_FALSE(rest.IsPending());
		EXPECT_FALSE(Hero.State().Attributes().Has(UnitAttribute::Invulnerable));
		EXPECT_EQ(Hero.IsActive(), isEnabled);
		Pass(3);
		EXPECT_EQ(Height() < 1, isEnabled);
	}
}
