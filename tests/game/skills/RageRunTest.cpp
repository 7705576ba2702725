/*
 * Plays charging skills through in a simulated fight and judges them by who was hurt, how far the
 * runner got and which state is left on him. A test spawns units, teaches one of them a skill
 * model, starts it or asks whether it's available, and then moves time on with Pass, so
 * expectations depend on the seconds passed since Use. Positions are read after a short first Pass
 * and later ones compared with them. Most tests end by checking that Complaints() is empty.
 */
#include "engine/assets/Assets.h"
#include "engine/physics/BoxCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Scenes.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/melee/RageRunSkill.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "tests/game/combat/FightWorld.h"

using namespace rooftop;
using testing::IsEmpty;

namespace {

struct RageRunTest : FightWorld
{
	// Set up anew for each test, at z 4. That is on the way of a brute who starts at 0 and runs 9
	// forward, and behind the wall that the second test puts up at 2.5.
	IUnit& Hero = SpawnHero("Korvex", {0, 0, 4});

	// Model can be deduced only from a pointer to a const model, as Get returns it. For a pointer
	// to a mutable model the caller names the type or converts the pointer first.
	template<class Model>
	static IActiveSkill& Teach(IUnit& unit, std::shared_ptr<const Model> model)
	{
		return unit.CombatManager().ActiveSkills().Add(std::move(model));
	}

	static bool IsHurt(const IUnit& unit) { return unit.Health().CurrentHp() < unit.Health().MaxHp(); }
};

} // namespace

TEST_F(RageRunTest, ABruteRunsThroughFriendAndFoe)
{
	IUnit& brute = SpawnEnemy("Brute", {0, 0, 0});
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 6});
	Pass(0.2f);
	// Read after the first 0.2 s, so that any settling after the spawn doesn't count as part of
	// the run.
	const Vector3 start = brute.Body().Position();
	IActiveSkill& charge = Teach(brute, Assets::Current().Get<RageRunSkillModel>("BruteCharge"));
	charge.Use(ButtonState::None, {});
	Pass(0.9f);
	// 0.9 s after Use nobody is hurt yet, though the threat is already above 0.8. By 2 s he has
	// covered about 9 and struck both the hero at 4 and his own ally at 6.
	EXPECT_FALSE(IsHurt(Hero)) << "he still winds up";
	EXPECT_GT(brute.State().Threat(), 0.8f);
	Pass(1.1f);
	EXPECT_TRUE(IsHurt(Hero));
	EXPECT_TRUE(IsHurt(thug));
	EXPECT_NEAR(brute.Body().Position().z, start.z + 9, 0.5f);
	Pass(1);
	EXPECT_EQ(charge.Status(), SkillStatus::Success);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(RageRunTest, AWallEndsHisRunAndNothingOfItStays)
{
	IUnit& brute = SpawnEnemy("Brute", {0, 0, 0});
	SceneObject& wall = Scenes::Current().Create("Wall");
	wall.SetPosition(brute.Body().Position() + Vector3(0, 1, 2.5f));
	wall.SetLayer(Layers::Current().Find("stage"));
	// 0.2 deep around a centre 2.5 ahead, so the near face is at 2.5 - 0.1 = 2.4. His centre stops
	// one body radius before that, which is the distance expected below. A width of 4 keeps him
	// from slipping past.
	wall.Add<BoxCollider>().Size = Vector3(4, 2, 0.2f);
	Pass(0.2f);
	const float start = brute.Body().Position().z;
	// A copy, because the loaded asset is shared and a changed speed would reach whoever else uses
	// it.
	auto model = CopyOf(*Assets::Current().Get<RageRunSkillModel>("BruteCharge"));
	model->Key = "QuickCharge";
	model->PreparationAnimationSpeed = 2;
	IActiveSkill& charge = Teach(brute, std::shared_ptr<const RageRunSkillModel>(std::move(model).Share()));
	charge.Use(ButtonState::None, {});
	Pass(0.3f);
	EXPECT_EQ(brute.Animator().AnimatorSpeed(), 2);
	Pass(1.5f);
	EXPECT_NEAR(brute.Body().Position().z, start + 2.4f - brute.Body().Radius(), 0.3f);
	EXPECT_FALSE(IsHurt(Hero));

	// The second use is cut off during the wind-up, when speed 2 and the threat are in force.
	// Interrupt has to take both back at once, as no time passes before the checks.
	charge.Use(ButtonState::None, {});
	Pass(0.3f);
	charge.Interrupt();
	EXPECT_EQ(brute.Animator().AnimatorSpeed(), 1);
	EXPECT_EQ(brute.State().Threat(), 0);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(RageRunTest, AHeroIsSteeredByTheStickUntilSomethingStopsHim)
{
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 5});
	auto model = std::make_shared<RageRunWithInputSkillModel>();
	model->Key = "Charge";
	// The evading ends halfway through the run: it's on at 0.3 s and off at 0.6 s, while the run
	// would last until 1 s.
	model->RunTime = 1;
	model->EvadeTime = 0.5f;
	model->TurnSpeed = 90;
	model->LongAttackDamage.Damage = 5;
	model->LongAttackDamage.Collider = {.Size = 1.5f, .ForwardOffset = 0.5f, .HeightOffset = 1};
	IActiveSkill& charge = Teach<RageRunWithInputSkillModel>(Hero, model);
	Pass(0.2f);
	charge.Use(ButtonState::None, {});
	Pass(0.3f);
	EXPECT_TRUE(Has(Hero, UnitAttribute::Evading));
	EXPECT_TRUE(IsHurt(thug));
	Pass(0.3f);
	EXPECT_FALSE(Has(Hero, UnitAttribute::Evading));
	charge.Interrupt();
	// Healed right after the interrupt, so any new wound in the next second could only come from a
	// run that went on.
	thug.Health().Restore();
	Pass(1);
	EXPECT_FALSE(IsHurt(thug));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(RageRunTest, RuvedRunsAtWhoIsInHisWayOrElseAtAnybody)
{
	Hero.Body().Transform().SetPosition({-10, 0, 0});
	IUnit& ruved = SpawnHero("Ruved", {0, 0, 0});
	ruved.State().SetSkillEnergy(100);
	IActiveSkill& run = Teach(ruved, Assets::Current().Get<ActiveSkillModel>("RuvedRageRun"));
	IUnit& beside = SpawnEnemy("Thug", {3, 0, 1});
	// About 9 away, against 3.2 for the one beside, yet he is chosen: direction counts for more
	// than distance. Once he is destroyed, the nearer one at the side is taken.
	IUnit& ahead = SpawnEnemy("Thug", {0.5f, 0, 9});
	Pass(0.1f);
	EXPECT_TRUE(run.IsAvailable("Skill", ButtonState::Hold));
	EXPECT_EQ(run.FoundTargets()[0], Ref<IUnit>(ahead));
	ahead.Body().Destroy();
	Pass(0.1f);
	EXPECT_TRUE(run.IsAvailable("Skill", ButtonState::Hold));
	EXPECT_EQ(run.FoundTargets()[0], Ref<IUnit>(beside));
}

TEST_F(RageRunTest, RuvedFallsWhereTheRoofEnds)
{
	Hero.Body().Transform().SetPosition({-10, 0, 0});
	IUnit& ruved = SpawnHero("Ruved");
	IActiveSkill& run = Teach(ruved, Assets::Current().Get<ActiveSkillModel>("RuvedRageRun"));
	Pass(0.5f);
	// Placed at a height of 6.05 and given a second to settle. Ending below 5 means the run
	// carried him over the edge, and that counts as Failed, not as Success.
	ruved.Body().Transform().SetPosition({-14, 6.05f, -24});
	Pass(1);
	run.Use(ButtonState::None, {});
	Pass(2.5f);
	EXPECT_EQ(run.Status(), SkillStatus::Failed);
	EXPECT_LT(ruved.Body().Position().y, 5);
	EXPECT_THAT(Complaints(), IsEmpty());
}
