#include "game/movement/ComeToRest.h"

#include "engine/animation/Animator.h"
#include "engine/flow/Flows.h"
#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitInput.h"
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

	void Lift()
	{
		Hero.Body().Transform().SetPosition(Hero.Body().Position() + Vector3::Up * 8);
		Pass(0.2f);
		ASSERT_GT(Height(), 5);
	}

	IUnit& Hero = SpawnHero("Korvex");
	Flows Owner;

private:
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

	Hero.Input().EnableInput(true);
	Pass(0.1f);
	EXPECT_FALSE(Owner.Start(ComeToRest(Hero)).IsPending()) << "he stands already";
	EXPECT_FALSE(Hero.IsActive());
}

TEST_F(ComeToRestTest, WhoeverTakesTheUnitOverMeanwhileKeepsIt)
{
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
