/*
 * Checks two things on a living hero: that his animation survives an exchange of its controller,
 * and that a clip can move his body to another layer while it plays. For the first, layer states
 * are saved before the exchange and restored after it.
 */
#include "game/units/animator/SwitchAnimatorController.h"

#include "base/records/Copy.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitLayers.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;

namespace {

struct SwitchAnimatorControllerTest : UnitWorld
{
	// Hero must stay above Limbs: members are built in this order, and Limbs is looked up in
	// Hero's object.
	IUnit& Hero = SpawnHero("Korvex");
	Animator& Limbs = *ObjectOf(Hero).FindInChildren<Animator>();
};

} // namespace

TEST_F(SwitchAnimatorControllerTest, OtherRulesGoOnWhereTheOldOnesWere)
{
	Hero.Animator().SetTrigger("Combo", 1);
	Pass(0.2f);
	Limbs.SetFloat("MoveSide", 0.5f);
	Limbs.SetLayerWeight(0, 0.25f);
	const std::vector<AnimatorStateInfo> states = SaveLayerStateInfo(Limbs);
	ASSERT_GT(states.at(0).NormalizedTime, 0);

	// A copy has the same states, so the name hashes saved before can be compared with those
	// after.
	SwitchAnimatorController(Limbs, CopyOf(*Limbs.Controller).Share());
	EXPECT_EQ(Limbs.GetFloat("MoveSide"), 0.5f);
	EXPECT_EQ(Limbs.LayerWeight(0), 0.25f);
	EXPECT_NE(Limbs.State().NameHash, states[0].NameHash) << "it begins anew";
	RestoreLayerStateInfo(Limbs, states);
	EXPECT_EQ(Limbs.State().NameHash, states[0].NameHash);
	EXPECT_FLOAT_EQ(Limbs.State().NormalizedTime, states[0].NormalizedTime);
}

TEST_F(SwitchAnimatorControllerTest, AClipKeepsOthersOffHimWhileItPlays)
{
	const SceneObject& body = Hero.Body().Transform();
	const Layer own = body.Layer();
	Hero.Animator().SetTrigger("LookUp", 0);
	Pass(0.2f);
	EXPECT_EQ(body.Layer(), Layers::Current().Find(LayerName::Skill));
	Pass(1.6f);
	EXPECT_EQ(body.Layer(), own);

	Hero.Animator().SetTrigger("LookUp", 0);
	Pass(0.2f);
	// The blow comes 0.2 s into a clip that may last up to 1.8 s.
	Hero.Animator().SetTrigger("Combo", 1);
	Pass(0.1f);
	EXPECT_EQ(body.Layer(), own) << "a blow has cut it short";
}
