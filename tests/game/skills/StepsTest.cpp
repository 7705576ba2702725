/*
 * Plays single steps of skills on a spawned hero and checks where he ends, whom he hits and when.
 * Do wraps a step in a TestSkill of its own and uses it at once; the test then passes time and
 * reads positions, damage or the skill's Status. The checks depend on the lengths of the clips.
 * Complaints fail a test as well, in the destructor.
 */
#include "engine/scene/SceneObject.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/models/ComboModel.h"
#include "game/skills/models/DashConfig.h"
#include "game/skills/models/JumpData.h"
#include "game/skills/steps/AnimationStates.h"
#include "game/skills/steps/DashStates.h"
#include "game/skills/steps/MotionStates.h"
#include "game/skills/steps/PlayCombo.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitGeometry.h"
#include "tests/game/skills/SkillWorld.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Steps that skills are made of, each played by the hero in a skill of its own.
struct StepsTest : UnitWorld
{
	IUnit& Hero = SpawnHero("Korvex");
	const AnimatorTriggerInfo Hook{"Combo", 1}; // half a second; it hits after 0.2
	std::vector<std::string> Told;

	StepsTest() { Pass(0.2f); }
	~StepsTest() override { EXPECT_THAT(Complaints(), IsEmpty()); }

	// Starts move as a new skill. The model keeps the lambda, so whatever it captures by reference
	// must live until the skill has ended. Keys count up, Step0, Step1, so that no skill clashes
	// with an earlier one.
	IActiveSkill& Do(std::function<Flow<>(TestSkill& skill)> move)
	{
		auto model = std::make_shared<TestSkillModel>();
		model->Key = "Step" + std::to_string(_count++);
		// FinalizeSkill writes through Told without asking, so it has to be set though no test
		// here reads it.
		model->Told = &Told;
		model->Move = std::move(move);
		IActiveSkill& skill = Hero.CombatManager().ActiveSkills().Add(model);
		skill.Use(ButtonState::None, {});
		return skill;
	}

	Vector3 Place() const { return Hero.Body().Position(); }

private:
	int _count = 0;
};

} // namespace

TEST_F(StepsTest, ADashEndsInFrontOfItsTargetWithABlow)
{
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 4});
	DashConfig dash{.JumpAnimation = {"Dash", 0}, .JumpToTargetOffsetVector = {1.5f, 0}, .DamageAnimation = Hook};
	const int health = thug.Health().CurrentHp();
	IActiveSkill& skill = Do([&](TestSkill& skill) {
		DamageObject blow;
		blow.Damage = 10;
		return skill.Play<DashToUnitWithDamageState>(dash, skill.ConstructDamage(blow), thug);
	});
	Pass(0.45f);
	// The offset of 1.5 counts sums of both radii between the centres. One sum lies inside the
	// colliders, so half a sum is left between them.
	const float gap = 0.5f * (Hero.Body().Radius() + thug.Body().Radius());
	EXPECT_NEAR(DistanceBetweenColliders(Hero, thug), gap, 0.05f);
	// No blow by 0.45 seconds but one by 0.75 puts the start of the hook between 0.25 and 0.55, as
	// it hits after 0.2. Half a second long, it's over by 1.05, when Success is read.
	EXPECT_EQ(thug.Health().CurrentHp(), health);
	Pass(0.3f);
	EXPECT_LT(thug.Health().CurrentHp(), health);
	Pass(0.3f);
	EXPECT_EQ(skill.Status(), SkillStatus::Success);
}

TEST_F(StepsTest, AComboDealsEachOfItsHitsOnce)
{
	const AnimatorTriggerInfo jab{"Combo", 0}; // 0.4 seconds; it hits after 0.15
	ComboModel combo;
	combo.Attacks.Add({.AttackTrigger = jab, .Damage = 1});
	combo.Attacks.Add({.AttackTrigger = Hook, .Damage = 2});
	combo.SingleAnimation = jab;
	std::vector<float> dealt;
	auto play = [&](TestSkill& skill) {
		return skill.Play<PlayCombo>(combo, [&](const DamageObject& hit) { dealt.push_back(hit.Damage); });
	};

	IActiveSkill& skill = Do(play);
	Pass(0.3f);
	EXPECT_THAT(dealt, ElementsAre(1));
	// A second hit event while the jab still plays. Events deal the hits in order, so this one
	// takes the hook's damage of 2 early, and the hook's own event finds nothing left.
	Hero.Animator().AnimatorEvent(AnimatorEventsConfig::CheckForHit);
	EXPECT_THAT(dealt, ElementsAre(1, 2));
	Pass(0.7f);
	EXPECT_THAT(dealt, ElementsAre(1, 2)) << "the hook has no hit left";
	EXPECT_EQ(skill.Status(), SkillStatus::Success);

	dealt.clear();
	// The lambda holds combo by reference and sees this. Only the jab runs now: its one event
	// deals the first hit, and the skill ends with the second undealt.
	combo.UseSingleAnimation = true;
	IActiveSkill& single = Do(play);
	Pass(0.45f);
	EXPECT_THAT(dealt, ElementsAre(1));
	EXPECT_EQ(single.Status(), SkillStatus::Success);
}

TEST_F(StepsTest, WhoVanishesIsReachedWhereHeWasLast)
{
	const DashConfig dash{.JumpAnimation = {"Dash", 0}};
	JumpData jump{.JumpTrigger = {"Jump", 1}};
	const Vector3 start = Place();

	struct Case { const char* Name; std::function<Flow<>(TestSkill& skill, SceneObject& target)> Move; };
	for (const auto& [name, move] : {
			 Case{"dash", [&](auto& skill, auto& to) { return skill.template Play<DashToTransformState>(dash, to); }},
			 {"jump", [&](auto& skill, auto& to) {
				  return skill.template Play<JumpToTargetState>(TargetPositionProvider(to), 0.5f);
			  }},
			 {"arc", [&](auto& skill, auto& to) {
				  return skill.template Play<CurveJumpState>(jump, TargetPositionProvider(to));
			  }},
			 {"slide", [&](auto& skill, auto& to) {
				  return skill.template Play<SlideToPositionState>(TargetPositionProvider(to), 0.5f);
			  }},
		 })
	{
		SCOPED_TRACE(name);
		// The case before has left him at its end.
		Hero.Body().Transform().SetPosition(start);
		IUnit& thug = SpawnEnemy("Thug", {0, 0, 4});
		Pass(0.1f);
		const Vector3 end = thug.Body().Position();
		IActiveSkill& skill = Do([&](TestSkill& skill) { return move(skill, thug.Body().Transform()); });
		Pass(0.1f);
		EXPECT_GT(Place().z, start.z);
		// Gone in the midst of the move, so the step has to finish with the last place it knew,
		// which end has kept for the check.
		thug.Body().Destroy();
		Pass(0.7f);
		EXPECT_EQ(skill.Status(), SkillStatus::Success);
		EXPECT_LT(Distance(Place(), end), 0.1f);
		EXPECT_FALSE(Hero.Movement().DisableRootMotion());
	}
}

TEST_F(StepsTest, ALeapEndsBeforeSomebodyOrAhead)
{
	const Vector3 start = Place();
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 6});
	Pass(0.1f);
	const float radii = Hero.Body().Radius() + thug.Body().Radius();
	Do([&](TestSkill& skill) { return skill.Play<LeapState>(&thug, 4.0f, 0.3f); });
	Pass(0.4f);
	EXPECT_NEAR(DistanceBetweenColliders(Hero, thug), radii, 0.1f);

	// The colliders touch now, nearer than the leap before ended, so going to that place would
	// mean moving back.
	Hero.Body().Transform().SetPosition(thug.Body().Position() - Vector3::Forward * radii);
	const float close = Place().z;
	Do([&](TestSkill& skill) { return skill.Play<LeapState>(&thug, 4.0f, 0.3f); });
	Pass(0.4f);
	EXPECT_NEAR(Place().z, close, 0.1f) << "nobody leaps backwards";

	thug.Body().Destroy();
	Hero.Body().Transform().SetPosition(start);
	Do([&](TestSkill& skill) { return skill.Play<LeapState>(nullptr, 4.0f, 0.3f); });
	Pass(0.4f);
	EXPECT_NEAR(Place().z, start.z + 4, 0.1f);
}

TEST_F(StepsTest, AJumpWithAnAnimationLeavesSomeAxesToIt)
{
	// The 1 leaves z to the animation. The target lies 2, 1 and 3 away, yet the step moves him
	// only along x and y.
	const JumpAnimationSettings settings{{"Jump", 1}, {0, 0, 1}};
	const Vector3 start = Place();
	Do([&](TestSkill& skill) { return skill.Play<JumpAnimation>(settings, start + Vector3{2, 1, 3}); });
	Pass(0.55f);
	EXPECT_TRUE(Hero.Movement().DisableRootMotion());
	EXPECT_GT(Place().x, start.x + 1.5f);
	EXPECT_GT(Place().y, start.y + 0.7f);
	EXPECT_NEAR(Place().z, start.z, 0.01f);
	Pass(0.1f);
	EXPECT_FALSE(Hero.Movement().DisableRootMotion());
}

TEST_F(StepsTest, TurnsLeadToTheirTargetOrGoOnBesideOtherSteps)
{
	const Vector3 right = Place() + Vector3::Right * 5;
	Do([&](TestSkill& skill) { return skill.Play<TurnToPositionState>(right); });
	// Read before time passes: the turn is done within Use.
	EXPECT_EQ(Hero.Body().Forward(), Vector3::Right);
	Pass(0.1f);
	Do([](TestSkill& skill) { return skill.Play<TurnToJoystickDirectionState>(Vector2::Zero); });
	EXPECT_EQ(Hero.Body().Forward(), Vector3::Right) << "the stick is at rest";
	Pass(0.1f);

	Do([](TestSkill& skill) -> Flow<> {
		// Turns beside the waiting skill at 180 degrees a second. Half a second makes 90 degrees
		// to the left, from Right to Forward; Exit stops it there, or the second half would lead
		// on to the left side.
		skill.Meanwhile(skill.Play<RotateUnitState>([] { return Vector2{-1, 0}; }, 180.0f));
		co_await Seconds(0.5f);
		skill.StateMachine().Exit();
		co_await Seconds(0.5f);
	});
	Pass(1.1f);
	EXPECT_GT(Dot(Hero.Body().Forward(), Vector3::Forward), 0.99f);
}
