/*
 * Runs single active skills through their life: use, running, and the end by success, failure or
 * interruption. A test shapes a model, often with its own coroutine as Move, teaches it to the
 * hero and advances the frames by hand. The skill's status, the hero's attributes and the told
 * lines, which Take hands over and empties, then show what happened and in which order. Several
 * tests call back into the skill from its own signals, because starting or stopping it there must
 * not upset the run in progress.
 */
#include "game/skills/active/AbstractActiveSkill.h"

#include "game/combat/ICombatManager.h"
#include "game/movement/ButtonState.h"
#include "game/skills/ISkillTarget.h"
#include "game/skills/SearchUnitConfig.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "tests/ErrorOf.h"
#include "tests/game/skills/SkillFixture.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using ActiveSkillTest = SkillFixture;

} // namespace

TEST_F(ActiveSkillTest, RunsItsMoveAndIsOver)
{
	auto model = NewSkill("Punch");
	model->AllowRun = true;
	IActiveSkill& punch = Teach(model);
	EXPECT_EQ(punch.TypeName(), "TestSkill");

	punch.Use(ButtonState::None, {});
	EXPECT_TRUE(Has(UnitAttribute::UsingSkill) && Has(UnitAttribute::ForceMoving));
	// A skill that is running refuses a second use by throwing; it neither restarts nor ignores
	// the call.
	EXPECT_EQ(ErrorOf([&] { punch.Use(ButtonState::None, {}); }), "Invalid value of argument");
	// Nine frames are still too few for the default move and eleven are enough, which leaves room
	// for rounding in the frame times.
	RunFrames(9);
	EXPECT_EQ(punch.Status(), SkillStatus::Running);
	RunFrames(2);
	EXPECT_EQ(punch.Status(), SkillStatus::Success);
	EXPECT_FALSE(Has(UnitAttribute::UsingSkill) || Has(UnitAttribute::ForceMoving));
	EXPECT_THAT(Take(), ElementsAre("Punch begins", "Punch ends"));
}

TEST_F(ActiveSkillTest, GivesTheHeroBackWhenItFails)
{
	auto model = NewSkill("Leap");
	model->Move = [](TestSkill& skill) -> Flow<> {
		// Applied through the skill's own changes and not removed by the move, so that the end of
		// the skill has to take it back.
		skill._changes.Apply(skill.Unit(), UnitAttribute::InAir);
		// Waiting a frame makes the exception come out of the frame loop instead of the call to
		// Use. There it is logged and turns into the status Failed.
		co_await NextFrame();
		throw InvalidOperationException("the roof is gone");
	};
	IActiveSkill& leap = Teach(model);

	leap.Use(ButtonState::None, {});
	EXPECT_TRUE(Has(UnitAttribute::InAir));
	RunFrames(1);
	EXPECT_EQ(leap.Status(), SkillStatus::Failed);
	EXPECT_FALSE(Has(UnitAttribute::InAir) || Has(UnitAttribute::UsingSkill));
	ASSERT_EQ(Logged.size(), 1u);
	EXPECT_EQ(Logged[0].Message, "the roof is gone");
	EXPECT_TRUE(leap.IsAvailable("Attack", ButtonState::Press));
}

TEST_F(ActiveSkillTest, TakesAllThatItStartedAlong)
{
	auto model = NewSkill("Glide");
	model->Move = [](TestSkill& skill) -> Flow<> {
		// The skill is passed as a parameter, not captured: a coroutine keeps its parameters,
		// whereas captures would die with the temporary lambda.
		skill.Meanwhile([](TestSkill& gliding) -> Flow<> {
			for (;;)
			{
				gliding.Model.Told->push_back("steers");
				co_await NextFrame();
			}
		}(skill));
		// At 0.1 s a frame this runs out in the second frame. The inner loop has steered once on
		// use and once in each of the two frames, and the end of the move stops it for the three
		// frames left.
		co_await Seconds(0.15);
	};
	Teach(model).Use(ButtonState::None, {});
	RunFrames(5);
	EXPECT_THAT(Take(), ElementsAre("steers", "steers", "steers", "Glide ends"));
}

TEST_F(ActiveSkillTest, MayBeginAnewInsideItsOwnEnd)
{
	auto model = NewSkill("Flip");
	model->Move = [](TestSkill& skill) -> Flow<> {
		skill._changes.Apply(skill.Unit(), UnitAttribute::InAir);
		co_await Seconds(1);
	};
	IActiveSkill& flip = Teach(model);
	int uses = 1;
	const Subscription again = flip.OnSetStatus().Subscribe([&](SkillStatus status) {
		// The counter is touched only on success: the first time 1 < 2 starts the skill again, the
		// second time 2 < 2 fails and the chain stops.
		if (status == SkillStatus::Success && uses++ < 2)
			flip.Use(ButtonState::None, {});
	});

	flip.Use(ButtonState::None, {});
	RunFrames(11);
	EXPECT_EQ(flip.Status(), SkillStatus::Running);
	// The second use begins inside the end of the first, so the cleaning up of the first must not
	// remove what the second has just applied.
	EXPECT_TRUE(Has(UnitAttribute::InAir)) << "for the second time";
	EXPECT_THAT(Take(), ElementsAre("Flip ends"));
	RunFrames(11);
	EXPECT_EQ(flip.Status(), SkillStatus::Success);
	EXPECT_FALSE(Has(UnitAttribute::InAir) || Has(UnitAttribute::UsingSkill));
	EXPECT_THAT(Take(), ElementsAre("Flip ends"));
}

TEST_F(ActiveSkillTest, TellsEverybodyOfOneEndForEachBeginning)
{
	auto model = NewSkill("Flip");
	model->Move = [](TestSkill& skill) -> Flow<> {
		// Completes the skill from within its own move, so the listener's new use starts before
		// this coroutine has returned.
		skill.SkillComplete();
		co_return; // inside the next use
	};
	IActiveSkill& flip = Teach(model);
	int uses = 1;
	std::vector<SkillStatus> heard;
	const Subscription again = flip.OnSetStatus().Subscribe([&](SkillStatus status) {
		if (status == SkillStatus::Success && uses++ < 2)
			flip.Use(ButtonState::None, {});
	});
	// Subscribed after the listener that restarts the skill. It must still hear the first Success
	// before the second Running, although the restart happens while that Success is being
	// announced.
	const Subscription last = flip.OnSetStatus().Subscribe([&](SkillStatus status) { heard.push_back(status); });

	flip.Use(ButtonState::None, {});
	EXPECT_THAT(heard, ElementsAre(SkillStatus::Running, SkillStatus::Success, SkillStatus::Running, SkillStatus::Success));
	EXPECT_THAT(Take(), ElementsAre("Flip ends", "Flip ends"));
}

TEST_F(ActiveSkillTest, GoesNoFurtherThanTheBlowThatEndsIt)
{
	auto model = NewSkill("Punch");
	model->Move = [](TestSkill& skill) -> Flow<> {
		const DamageObject hit;
		co_await skill.Strike(skill.FoundTargets(), hit);
		skill._changes.Apply(skill.Unit(), UnitAttribute::InAir);
		skill.Model.Told->push_back("goes on");
	};
	IActiveSkill& punch = Teach(model);
	// Interrupts from inside the blow, while the move is waiting for Strike. Nothing after that
	// wait may run, neither the attribute nor the told line.
	const Subscription ending = Hero().CombatManager().OnDamageSend().Subscribe([&] { punch.Interrupt(); });

	punch.Use(ButtonState::None, {});
	EXPECT_THAT(Take(), ElementsAre("Punch ends"));
	EXPECT_FALSE(Has(UnitAttribute::InAir));
}

TEST_F(ActiveSkillTest, LetsItsHeroDieAfterwards)
{
	IActiveSkill& punch = Teach(NewSkill("Punch"));
	punch.Use(ButtonState::None, {});
	SetHealth(0);
	RunFrames(11);
	// The order matters here: death is told while the skill still has its own end to tell.
	EXPECT_THAT(Take(), ElementsAre("Punch begins", "death", "Punch ends"));
}

TEST_F(ActiveSkillTest, UsesUpItsChargesAndGetsThemBack)
{
	auto model = NewSkill("Web");
	model->MaxCharges = 2;
	model->ChargeCooldown = 4;
	IActiveSkill& web = Teach(model);
	// Interrupting at once frees the skill for the next use but does not give the charge back.
	auto use = [&] {
		web.Use(ButtonState::None, {});
		web.Interrupt();
	};

	use();
	RunFrames(20);
	// One charge is left and 2 of the 4 seconds have passed: 1 + 2 / 4 = 1.5.
	EXPECT_NEAR(web.GetCurrentCharges(), 1.5f, 0.05f);
	use();
	// Half a charge is left, and a use needs a whole one.
	EXPECT_FALSE(web.IsAvailable("Attack", ButtonState::Press));
	RunFrames(21); // 4 s after the first use
	EXPECT_TRUE(web.IsAvailable("Attack", ButtonState::Press));
	// Charges come back one after another: 0.5 + 2.1 / 4 is about 1.03. If both recovered side by
	// side, there would be about 1.5 by now.
	EXPECT_LT(web.GetCurrentCharges(), 1.1f);
	RunFrames(41);
	EXPECT_NEAR(web.GetCurrentCharges(), 2, 0.05f);

	use();
	web.Reset();
	EXPECT_EQ(web.GetCurrentCharges(), 2);
	EXPECT_EQ(web.Status(), SkillStatus::Inactive);
}

TEST_F(ActiveSkillTest, IsInterruptedByWhatIsWorthAsMuch)
{
	auto model = NewSkill("Punch");
	model->BreakPriority = 5;
	model->ChargeCooldown = 1;
	// The charge is taken at the end instead of the beginning, so it is still whole after the
	// refused interruption and spent after the successful one.
	model->TakeChargeOnComplete = true;
	IActiveSkill& punch = Teach(model);
	EXPECT_FALSE(punch.TryInterrupt(9)) << "it doesn't run";
	punch.Use(ButtonState::None, {});
	// The priority must reach BreakPriority: 4 is below 5 and refused, while an equal 5 is enough.
	EXPECT_FALSE(punch.TryInterrupt(4));
	EXPECT_EQ(punch.GetCurrentCharges(), 1);
	EXPECT_TRUE(punch.TryInterrupt(5));
	EXPECT_LT(punch.GetCurrentCharges(), 1);
}

// For one or two in sight.
static std::shared_ptr<SearchUnitConfig> LookAhead()
{
	// Each call builds a new configuration, so a test may change its own without touching
	// another's.
	auto search = std::make_shared<SearchUnitConfig>();
	search->MinTargetsCount = 1;
	search->MaxTargetsCount = 2;
	search->AllowObstaclesBetween = true;
	search->ScanMethod = VolumeScanMethod::Angle;
	search->AngleScanVolumeConfig = {.AvailableDistance = {0, 10}, .HorizontalViewAngle = 90, .VerticalViewAngle = 90};
	return search;
}

TEST_F(ActiveSkillTest, StrikesWhomItFoundWhenItsClipSaysSo)
{
	auto model = NewSkill("Punch");
	model->SearchConfig = LookAhead();
	IActiveSkill& punch = Teach(model);
	// The farther enemy is added first, so picking the nearest cannot succeed merely by the order
	// of adding.
	AddEnemy({0, 0, 4});
	IUnit& nearest = AddEnemy({0, 0, 2});
	std::vector<IActiveSkill*> sent;
	const Subscription sending = Hero().CombatManager().OnDamageSend().Subscribe(
		[&](const std::shared_ptr<DamageObject>& hit) { sent.push_back(hit->Skill.Get()); });

	Hero().Animator().AnimatorEvent(AnimatorEventsConfig::CheckForHit);
	EXPECT_THAT(sent, IsEmpty()) << "that was another skill's clip";
	punch.Use(ButtonState::None, {});
	ASSERT_TRUE(punch.SkillTarget());
	EXPECT_EQ(punch.SkillTarget()->Unit(), &nearest);
	Hero().Animator().AnimatorEvent(AnimatorEventsConfig::CheckForHit);
	EXPECT_THAT(sent, ElementsAre(&punch));
	punch.Interrupt();
	// After the interruption the same clip event must not strike again, so the list keeps its
	// single entry.
	Hero().Animator().AnimatorEvent(AnimatorEventsConfig::CheckForHit);
	EXPECT_THAT(sent, ElementsAre(&punch));
}

TEST_F(ActiveSkillTest, NeedsItsButtonAndTheRightTargets)
{
	auto search = LookAhead();
	auto model = NewSkill("Punch");
	model->SearchConfig = search;
	IActiveSkill& punch = Teach(model);
	auto isAvailable = [&] { return punch.IsAvailable("Attack", ButtonState::Press); };

	EXPECT_FALSE(isAvailable());
	IUnit& thug = AddEnemy({0, 0, 2});
	EXPECT_TRUE(isAvailable());
	EXPECT_THAT(punch.FoundTargets(), ElementsAre(Ref<IUnit>(thug)));
	// None stands for no particular button state and is accepted, while a state that differs from
	// the expected one is not.
	EXPECT_TRUE(punch.IsAvailable("Attack", ButtonState::None));
	EXPECT_FALSE(punch.IsAvailable("Attack", ButtonState::Hold));
	EXPECT_FALSE(punch.IsAvailable("Evade", ButtonState::Press));

	// The skill shares this configuration, so a change made after teaching counts at the next
	// question. With this flag off, anybody found in the area makes the skill unavailable.
	search->AllowUnitsInSearchArea = false;
	EXPECT_FALSE(isAvailable());
	search->AllowUnitsInSearchArea = true;
	AddEnemy({1, 0, 2});
	// That makes three in the area, one above MaxTargetsCount.
	AddEnemy({2, 0, 2});
	EXPECT_FALSE(isAvailable()) << "too many";
}
