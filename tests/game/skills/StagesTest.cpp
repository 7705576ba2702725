/*
 * Checks the stages that units pass through as their health falls or rises. Two tests use the
 * stages that Brute and Enforcer spawn with, and two add hand-made ones to a Thug, each marked by
 * an attribute. Health is mostly set directly, time passes for the stages to react, and then
 * attributes, stats and complaints are read.
 */
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/combat/ReactionKinds.h"
#include "game/enemies/EnemyBehaviourConfig.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/UnitStage.h"
#include "game/skills/passive/AddAttributesPassiveSkill.h"
#include "game/skills/passive/UnitStagesSkill.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/StatsUtility.h"
#include "tests/game/combat/FightWorld.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

struct StagesTest : FightWorld
{
	IUnit& Hero = SpawnHero("Korvex", {0, 0, -10});

	// Three of them, in which he bears an attribute each.
	std::shared_ptr<UnitStagesModel> NewStages() const
	{
		auto behaviour = std::make_shared<EnemyBehaviourConfig>();
		// Neighbours share a border, and the shared value belongs to the upper stage: at 0.6 the
		// unit is still in One, at 0.55 in Two.
		for (const auto& [from, to, mark] : {std::tuple{1.0f, 0.6f, "One"}, {0.6f, 0.3f, "Two"}, {0.3f, 0.0f, "Three"}})
		{
			auto passive = std::make_shared<AddAttributesModel>();
			passive->Key = mark;
			passive->Attributes = {UnitAttribute(mark)};
			auto stage = Make<UnitStage>();
			stage->HealthBorders = {from, to};
			stage->PassiveSkills = {passive};
			behaviour->Stages.Add(std::move(stage));
		}
		return std::make_shared<UnitStagesModel>(std::move(behaviour));
	}

	// Joins the marks of all stages that hold, so an old stage that wasn't taken back would show,
	// as in OneTwo.
	static std::string Marks(const IUnit& unit)
	{
		std::string marks;
		for (const char* mark : {"One", "Two", "Three"})
			if (Has(unit, UnitAttribute(mark)))
				marks += mark;
		return marks;
	}

	// Sets the share without a blow, so it can raise health too. The 0.1 seconds let the stages
	// notice.
	void Hurt(IUnit& unit, float share)
	{
		unit.Health().SetNormalize(share);
		Pass(0.1f);
	}
};

} // namespace

TEST_F(StagesTest, TheBruteChangesAtHalfHisHealth)
{
	IUnit& brute = SpawnEnemy("Brute", {});
	Pass(0.5f);
	EXPECT_EQ(brute.State().HealthStage(), 0);
	EXPECT_FALSE(Has(brute, UnitAttribute::Invulnerable));
	const float power = brute.Stats().GetStat(StatsUtility::BaseDamageMultiplier);
	const float speed = brute.Movement().RunSpeed();

	Hurt(brute, 0.45f);
	EXPECT_EQ(brute.State().HealthStage(), 1);
	EXPECT_TRUE(Has(brute, UnitAttribute::Stunned)) << "he beats his chest";
	EXPECT_TRUE(Has(brute, UnitAttribute::Invulnerable));
	const int health = brute.Health().CurrentHp();
	Strike(Hero, brute, "HeavyHit");
	EXPECT_EQ(brute.Health().CurrentHp(), health);

	Pass(1.5f);
	EXPECT_FALSE(Has(brute, UnitAttribute::Invulnerable));
	EXPECT_GT(brute.Stats().GetStat(StatsUtility::BaseDamageMultiplier), power);
	EXPECT_GT(brute.Movement().RunSpeed(), speed);
	EXPECT_EQ(brute.CombatManager().ActiveSkills().Get("BruteCharge")->Status(), SkillStatus::Running);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(StagesTest, TheEnforcerGetsASecondWindOnce)
{
	IUnit& enforcer = SpawnEnemy("Enforcer", {});
	Pass(0.5f);
	const int limit = enforcer.Health().MaxHp();
	Hurt(enforcer, 0.5f);
	Pass(1.5f);
	EXPECT_GT(enforcer.Health().MaxHp(), limit);
	EXPECT_GT(enforcer.Health().CurrentHp(), limit / 2);
	Pass(1);
	EXPECT_EQ(enforcer.State().HealthStage(), 1) << "he doesn't begin anew";

	// Almost no health is left, so a HeavyHit must kill him now instead of bringing another second
	// wind.
	enforcer.State().SetHealth(1);
	Strike(Hero, enforcer, "HeavyHit");
	EXPECT_EQ(enforcer.Health().CurrentHp(), 0);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(StagesTest, FollowTheHealthAndSkipWhatItSkips)
{
	IUnit& thug = SpawnEnemy("Thug", {});
	const auto stages = NewStages();
	Pass(0.3f);
	thug.CombatManager().PassiveSkills().Add(stages);
	std::vector<std::string> marks;
	// The last step goes from 0.2 straight back to 1.0: Three's mark goes, One's returns and Two's
	// doesn't appear.
	for (float health : {1.0f, 0.6f, 0.55f, 0.2f, 1.0f})
	{
		Hurt(thug, health);
		marks.push_back(Marks(thug));
	}
	EXPECT_THAT(marks, ElementsAre("One", "One", "Two", "Three", "One"));
	thug.CombatManager().PassiveSkills().Remove(*stages);
	EXPECT_EQ(Marks(thug), "");
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(StagesTest, BeginWhereTheUnitStandsFreeOrAfterAWhile)
{
	IUnit& thug = SpawnEnemy("Thug", {});
	const auto stages = NewStages();
	Pass(0.3f);
	thug.CombatManager().PassiveSkills().Add(stages);
	Hurt(thug, 1);
	Strike(Hero, thug, "StunHit");
	Hurt(thug, 0.5f);
	Pass(0.2f);
	EXPECT_FALSE(Has(thug, UnitAttribute::Stunned));
	EXPECT_EQ(Marks(thug), "Two");

	UnitChanges busy;
	busy.Apply(thug, UnitAttribute::DisableSkills);
	Hurt(thug, 0.2f);
	// Nothing lifts DisableSkills, so stage Three has to wait. The 6 seconds out of play don't
	// count: 4.3 seconds after his return he has no mark, as Two's is already gone, and by 4.7
	// Three has begun anyway, with one complaint.
	thug.SetActive(false); // who isn't let in has time
	Pass(6);
	thug.SetActive(true);
	EXPECT_THAT(Complaints(), IsEmpty());
	Pass(4.3f);
	EXPECT_EQ(Marks(thug), "");
	Pass(0.4f);
	EXPECT_EQ(Marks(thug), "Three");
	EXPECT_THAT(Complaints(), ElementsAre(HasSubstr("DisableSkills")));

	// DisableSkills is still on, so the change to One is still waiting. Removing the skill midway
	// must take back the Invulnerable that goes with it.
	Hurt(thug, 1);
	EXPECT_TRUE(Has(thug, UnitAttribute::Invulnerable));
	thug.CombatManager().PassiveSkills().Remove(*stages);
	EXPECT_FALSE(Has(thug, UnitAttribute::Invulnerable));
	EXPECT_EQ(Marks(thug), "");
}
