/*
 * Checks the hero's melee chains: the dash to an enemy, the finisher after the last blow, the
 * riposte out of a dodge and an attack with no blows in it. Two tests use the hero's own skills,
 * one of them started through button events, while the other two build models in code to reach
 * cases of failure. Errors inside a skill are expected to end up in Complaints and leave the hero
 * able to fight on. Thugs are stunned, so that changes in health come from the hero's blows.
 */
#include "base/Errors.h"
#include "engine/assets/Assets.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/SearchUnitConfig.h"
#include "game/skills/melee/AttackSkill.h"
#include "game/skills/melee/ComboAttackSkill.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitGeometry.h"
#include "tests/game/skills/SkillWorld.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::Contains;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

// The hero's blows against a thug who waits.
struct ComboTest : UnitWorld
{
	IUnit& Hero = SpawnHero("Korvex");

	// The stun keeps the thug from acting, and the short wait lets him settle before a test
	// measures distance or health.
	IUnit& AddThug(float distance)
	{
		IUnit& thug = SpawnEnemy("Thug", {0, 0, distance});
		thug.State().Attributes().TryApply(UnitAttribute::Stunned);
		Pass(0.2f);
		return thug;
	}
};

// One that breaks before it begins.
struct BrokenFinisher : TestSkill
{
	using TestSkill::TestSkill;
	// Throws before the skill has begun, so the combo that starts it has to cope with a finisher
	// that never ran.
	void OnBeforeUse(ButtonState) override { throw InvalidOperationException("The shoe is untied."); }
};

struct BrokenFinisherModel : TestSkillModel
{
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override
	{
		return services.Create<BrokenFinisher>(unit, *this);
	}
};

} // namespace

TEST_F(ComboTest, ADashEndsInFrontOfTheEnemyAndTheCameraStaysWhereItLooks)
{
	IUnit& thug = AddThug(4);
	IActiveSkill& combo = *Hero.CombatManager().ActiveSkills().Get("KorvexCombo");
	const int health = thug.Health().CurrentHp();
	combo.Use(ButtonState::Tap, {});
	EXPECT_FALSE(combo.SkillTarget()) << "which the camera would turn to";
	Pass(0.5f);
	// The thug was 4 away, so half a second must have carried the hero to a gap of 0.15 to 0.45
	// between the colliders.
	EXPECT_NEAR(DistanceBetweenColliders(Hero, thug), 0.3f, 0.15f);
	Pass(1);
	EXPECT_LT(thug.Health().CurrentHp(), health);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(ComboTest, AFinisherThatFailsLeavesTheNextComboAlone)
{
	std::vector<std::string> told;
	auto finisher = std::make_shared<BrokenFinisherModel>();
	finisher->Key = "Broken";
	finisher->SkillFamily = ComboAttackSkillModel::FinisherFamily;
	finisher->Told = &told;
	auto model = std::make_shared<ComboAttackSkillModel>();
	model->Key = "OneBlow";
	model->MeleeAttackDistance = 2;
	model->SearchConfig = Assets::Current().Get<SearchUnitConfig>("Melee");
	// One combo with a single default attack: after that blow the chain is complete and the
	// finisher is due.
	model->ComboConfigs.Add(ComboModel()).Attacks.Add(DamageObject());
	model->FinisherSkillModels.Add(finisher);

	AddThug(1);
	IActiveSkill& combo = Hero.CombatManager().ActiveSkills().Add(model);
	combo.Use(ButtonState::None, {});
	Pass(0.2f);
	EXPECT_THAT(Complaints(), Contains(HasSubstr("The shoe is untied.")));
	// The error is reported, yet the combo counts as a success and can be used again at once.
	EXPECT_EQ(combo.Status(), SkillStatus::Success);
	EXPECT_TRUE(combo.IsAvailable("", ButtonState::None));
}

TEST_F(ComboTest, OutOfADodgeTwoBlowsComeByThemselves)
{
	ISkillTaskManager& buttons = Hero.CombatManager().SkillTaskManager();
	// Both buttons arrive at the same moment, so the attack has to wait for the dodge to turn into
	// the riposte. The test does not call Use on it; the loop below gives it 120 frames, or two
	// seconds, to start.
	buttons.HandleEvent("Evade", ButtonState::Press, 0);
	buttons.HandleEvent("Attack", ButtonState::Tap, 0);
	const IActiveSkill& riposte = *Hero.CombatManager().ActiveSkills().Get("KorvexRiposte");
	for (int frame = 0; frame < 120 && riposte.Status() != SkillStatus::Running; ++frame)
		Pass(1.0f / 60);
	ASSERT_EQ(riposte.Status(), SkillStatus::Running);

	IUnit& thug = SpawnEnemy("Thug", {0, 0, 4}); // where it leads
	thug.State().Attributes().TryApply(UnitAttribute::Stunned);
	int blows = 0;
	// Looks at health once a frame, and a drop counts as one blow whatever its size. The stored
	// health moves down with it, so a blow is not counted again in later frames.
	for (int health = thug.Health().CurrentHp(); riposte.Status() == SkillStatus::Running; Pass(1.0f / 60))
		if (thug.Health().CurrentHp() < health)
		{
			health = thug.Health().CurrentHp();
			++blows;
		}
	EXPECT_EQ(blows, 2);
	EXPECT_EQ(riposte.Status(), SkillStatus::Success);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(ComboTest, OneWithoutBlowsSaysSo)
{
	auto model = std::make_shared<AttackSkillModel>();
	model->Key = "Nothing";
	IActiveSkill& nothing = Hero.CombatManager().ActiveSkills().Add(model);
	nothing.Use(ButtonState::None, {});
	// With an empty list there is no attack at index 0, so Use fails at once, without time
	// passing, and the complaint names both numbers.
	EXPECT_EQ(nothing.Status(), SkillStatus::Failed);
	EXPECT_THAT(Complaints(), Contains("error while use attack index:0 attacks count:0"));
}
