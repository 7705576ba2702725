/*
 * Lets heroes use the moves that end a combo and those asked for with the "Ultimate" button on
 * units that don't act, and reads what became of both sides. The tests go the same way: spawn a
 * hero and his targets, tap or teach a skill, let time run with Pass, then look at statuses,
 * attributes, health and positions. Times add up from the use, so a Pass that is changed also
 * shifts the moments at which later lines look.
 */
#include "game/combat/DamageObject.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/combat/ReactionKinds.h"
#include "game/enemies/IEnemyController.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/ISkillTaskManager.h"
#include "game/skills/SkillParameters.h"
#include "game/units/IHealthSystem.h"
#include "game/units/UnitAttribute.h"
#include "tests/game/skills/StruckUnits.h"

using namespace rooftop;
using testing::AllOf;
using testing::Contains;
using testing::Each;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Not;
using testing::SizeIs;
using testing::UnorderedElementsAre;

namespace {

struct FinishersTest : StruckUnits
{
	// Hides the function of the base, which therefore has to be called by its full name; otherwise
	// this one would call itself. With the AI off, lost health and changed places can be put down
	// to the hero.
	IUnit& SpawnDummy(const Vector3& place)
	{
		IUnit& dummy = StruckUnits::SpawnDummy(place);
		dummy.EnemyController()->SetEnableAI(false);
		return dummy;
	}

	static bool Has(const IUnit& unit, UnitAttribute attribute) { return unit.State().Attributes().Has(attribute); }
};

} // namespace

TEST_F(FinishersTest, EachHeroEndsHisComboInHisOwnWayAndTheNextOneAsAlways)
{
	std::set<std::string> finishers;
	for (const char* name : {"Korvex", "Varu", "VuvaVor", "Vurever", "Zuveruzo", "Zovozizad", "Ruved"})
	{
		SCOPED_TRACE(name);
		IUnit& hero = SpawnHero(name);
		IUnit& dummy = SpawnDummy({0, 0, 1.2f});
		IActiveSkillsManager& skills = hero.CombatManager().ActiveSkills();
		Pass(0.1f);
		std::set<std::string> used;
		const auto fight = [&](float seconds) {
			// Five seconds make about 50 taps. The running skill is looked at once per 0.1 s,
			// after the step, and the set keeps a finisher that is seen several times as a single
			// key.
			for (float time = 0; time < seconds; time += 0.1f)
			{
				hero.CombatManager().SkillTaskManager().HandleEvent("Attack", ButtonState::Tap, 0);
				Pass(0.1f);
				if (const IActiveSkill* running = skills.RunningSkill(); running && running->Family() == "ComboFinisher")
					used.emplace(running->Key());
			}
		};
		fight(5);
		// No finisher and two different ones both fail here, while the same one twice would pass.
		EXPECT_THAT(used, SizeIs(1));
		EXPECT_GT(dummy.Health().MaxHp() - dummy.Health().CurrentHp(), 50);
		// Merges a copy, so used keeps its content until it is cleared. Keys that are already
		// there aren't added again: two heroes with the same finisher would leave 6 at the end
		// instead of 7.
		finishers.merge(std::set(used));
		used.clear();
		fight(3);
		EXPECT_THAT(used, IsEmpty()) << "it has to recover";
		// The next round puts its dummy in the same place, so this pair has to be gone first.
		hero.Body().Destroy();
		dummy.Body().Destroy();
		Pass(0.5f);
	}
	EXPECT_THAT(finishers, SizeIs(7));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(FinishersTest, OneAfterAnotherHasItsTurnAndNobodyHurtsTheHeroMeanwhile)
{
	IUnit& hero = SpawnHero("Ruved");
	SpawnDummy({0, 0, 1.5f});
	IActiveSkill& storm = Teach(hero, "RuvedFrenzy");
	IActiveSkill& torn = Teach(hero, "RuvedTornApart");
	IActiveSkill& technique = Teach(hero, "RuvedBannedTechnique");
	Pass(0.1f);
	EXPECT_TRUE(technique.HaveToSpendSkillEnergy());
	EXPECT_FALSE(technique.IsAvailable("Ultimate", ButtonState::Tap)) << "without energy";
	std::vector<bool> wasStorm;
	for (int use = 0; use < 4; ++use)
	{
		// A use spends energy, as the check below shows, so each round starts from 100 again.
		hero.State().SetSkillEnergy(100);
		ASSERT_TRUE(technique.IsAvailable("Ultimate", ButtonState::Tap));
		technique.Use(ButtonState::Tap, {});
		EXPECT_LT(hero.State().SkillEnergy().Value(), 100);
		Pass(0.1f);
		// Two bools that differ mean that exactly one of the two runs; both or neither would fail.
		EXPECT_NE(storm.Status() == SkillStatus::Running, torn.Status() == SkillStatus::Running);
		wasStorm.push_back(storm.Status() == SkillStatus::Running);
		EXPECT_TRUE(Has(hero, UnitAttribute::Invulnerable));
		// Asked while the skill is still busy. If the question moved the turn on, the sequence
		// compared at the end would no longer alternate.
		technique.IsAvailable("Ultimate", ButtonState::Tap); // which changes nothing
		Pass(4);
		EXPECT_EQ(technique.Status(), SkillStatus::Success);
		EXPECT_FALSE(Has(hero, UnitAttribute::Invulnerable));
	}
	// Compares with the first use, as either may begin: storm, torn, storm, torn is as good as the
	// other way round.
	EXPECT_THAT(wasStorm, ElementsAre(wasStorm[0], !wasStorm[0], wasStorm[0], !wasStorm[0]));
	technique.Reset();
	hero.State().SetSkillEnergy(0);
	technique.IsAvailable("Ultimate", ButtonState::Tap);
	// After a reset and without energy the use has nothing to start, and it has to report that at
	// once, without a Pass in between.
	technique.Use(ButtonState::None, {});
	EXPECT_EQ(technique.Status(), SkillStatus::Failed) << "there was none to start";
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(FinishersTest, TheTargetOfACrashGetsMoreThanThoseAround)
{
	IUnit& hero = SpawnHero("Varu");
	IUnit& target = SpawnDummy({0, 0, 7});
	// About 2.2 m from the target: near enough to be hurt by the crash, but not the one it is
	// aimed at.
	IUnit& beside = SpawnDummy({2, 0, 8});
	for (const char* skill : {"VaruCrashClose", "VaruCrash"})
		Teach(hero, skill);
	IActiveSkill& landing = Teach(hero, "VaruCrashLanding");
	hero.State().SetSkillEnergy(100);
	Pass(0.1f);
	ASSERT_TRUE(landing.IsAvailable("Ultimate", ButtonState::Tap));
	landing.Use(ButtonState::Tap, {});
	Pass(0.2f);
	EXPECT_EQ(landing.Status(), SkillStatus::Success) << "the other one goes on by itself";
	EXPECT_TRUE(Has(target, UnitAttribute::Stunned));
	Pass(2.5f);
	const auto lost = [](const IUnit& unit) { return unit.Health().MaxHp() - unit.Health().CurrentHp(); };
	EXPECT_GT(lost(beside), 20);
	// If the one beside him lost 25, the target has to have lost more than 45.
	EXPECT_GT(lost(target), lost(beside) + 20);
	EXPECT_FALSE(hero.CombatManager().ActiveSkills().HasRunningSkill());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(FinishersTest, AWebHoldsHimUntilTheKneeIsThere)
{
	IUnit& hero = SpawnHero("Korvex");
	IUnit& target = SpawnDummy({0, 0, 2});
	IActiveSkill& knee = Teach(hero, "KorvexKnee");
	Pass(0.1f);
	knee.Use(ButtonState::None, {});
	Pass(0.4f);
	EXPECT_TRUE(Has(target, UnitAttribute::Stunned));
	Pass(0.3f);
	EXPECT_GT(hero.Body().Position().y, 0.5f);
	// Cut off 0.7 s after the use, while he is in the air. He has to come down by himself, lose
	// InAir and be able to use the knee again below.
	knee.Interrupt();
	Pass(1);
	EXPECT_TRUE(hero.Body().IsGrounded());
	EXPECT_FALSE(Has(hero, UnitAttribute::InAir));

	// Taken after the interrupted attempt, so that only the second one is measured.
	const int health = target.Health().CurrentHp();
	knee.Use(ButtonState::None, {});
	Pass(3);
	EXPECT_EQ(knee.Status(), SkillStatus::Success);
	EXPECT_LT(target.Health().CurrentHp(), health - 40);
	EXPECT_TRUE(hero.Body().IsGrounded());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(FinishersTest, OnlyTheLastOfManyBlowsPushesHimAway)
{
	IUnit& hero = SpawnHero("Zovozizad");
	IUnit& target = SpawnDummy({0, 0, 2.5f});
	IActiveSkill& flurry = Teach(hero, "ZovozizadFlurry");
	std::vector<bool> finishes;
	// Notes for each damage sent whether it finishes the combo, in the order of the blows. The
	// list is declared before the subscription and so outlives it.
	const Subscription sent = hero.CombatManager().OnDamageSend().Subscribe([&](const std::shared_ptr<DamageObject>& hit) {
		finishes.push_back(hit->Has(DamageAttribute::ComboFinished));
	});
	Pass(0.1f);
	flurry.Use(ButtonState::None, {});
	Pass(0.9f);
	// Where he stands 0.9 s after the use. The distance measured 1.2 s later is therefore what the
	// end of the flurry did, not its beginning.
	const Vector3 place = target.Body().Position();
	EXPECT_LT(Distance(hero.Body().Position(), place), 1.5f);
	Pass(1.2f);
	EXPECT_THAT(finishes, ElementsAre(false, false, false, true));
	EXPECT_GT(Distance(target.Body().Position(), place), 0.8f);
	EXPECT_EQ(flurry.Status(), SkillStatus::Success);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(FinishersTest, WhoIsHeldForTheBlowIsThrownDownByIt)
{
	struct Case
	{
		const char *Hero, *Skill;
		float Distance;
	};
	for (const auto& [heroName, skillName, distance] :
		{Case{"Korvex", "KorvexKnee", 2}, Case{"Korvex", "KorvexWebFlip", 3}, Case{"Varu", "VaruCrash", 7}, Case{"VuvaVor", "VuvaVorDive", 6}})
	{
		SCOPED_TRACE(skillName);
		IUnit& hero = SpawnHero(heroName);
		IUnit& target = SpawnDummy({0, 0, distance});
		IActiveSkill& skill = Teach(hero, skillName);
		hero.State().SetSkillEnergy(100);
		Pass(0.1f);
		if (skill.Key() == "KorvexWebFlip") // the others hold him by themselves
		{
			auto stun = Make<StunnReactionData>();
			stun->RecoveryDuration = 3;
			target.CombatManager().ReactionManager().TryStart(std::move(stun));
		}
		// Asks with the skill's own family, so the same line serves skills of different families.
		ASSERT_TRUE(skill.IsAvailable(skill.Family(), ButtonState::None));
		skill.Use(ButtonState::None, {});
		// Laying is looked for after each 0.1 s and remembered, because he may have got up again
		// before the 3 s are over.
		bool wasDown = false;
		for (float time = 0; time < 3; time += 0.1f)
		{
			Pass(0.1f);
			wasDown = wasDown || Has(target, UnitAttribute::Laying);
		}
		EXPECT_TRUE(wasDown);
		hero.Body().Destroy();
		target.Body().Destroy();
		Pass(0.5f);
	}
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(FinishersTest, WhoIsTornApartDiesWhenItIsOver)
{
	IUnit& hero = SpawnHero("Ruved");
	IUnit& target = SpawnDummy({0, 0, 1.2f});
	// So little health that the first 0.6 s use it up, long before the skill ends.
	target.State().InitHealthLimit(20);
	IActiveSkill& torn = Teach(hero, "RuvedTornApart");
	Pass(0.1f);
	hero.State().SetSkillEnergy(100);
	ASSERT_TRUE(torn.IsAvailable("Ultimate", ButtonState::Tap));
	torn.Use(ButtonState::Tap, {});
	Pass(0.6f);
	EXPECT_EQ(target.Health().CurrentHp(), 0);
	Pass(1);
	// 1.6 s after the use he has no health left and still isn't dead: death waits for the skill.
	// At 4.6 s it has to have come.
	EXPECT_EQ(torn.Status(), SkillStatus::Running);
	EXPECT_FALSE(Has(target, UnitAttribute::Dead));
	Pass(3);
	EXPECT_TRUE(Has(target, UnitAttribute::Dead));
	EXPECT_THAT(Complaints(), IsEmpty());
}
