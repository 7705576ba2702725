/*
 * Gives heroes their ultimate skills from the assets and checks the blows, stuns and stats that
 * follow, also after an interruption. Press adds the skill, shows that a tap without energy
 * doesn't start it, then grants 100 energy and taps again. Further rounds in a test repeat only
 * those last two steps, because Press would add the skill once more. The thugs have their AI
 * switched off, so only the hero acts.
 */
#include "engine/assets/Assets.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitEquipment.h"
#include "game/enemies/IEnemyController.h"
#include "game/movement/ButtonState.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/ISkillTaskManager.h"
#include "game/skills/SkillModel.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitAttribute.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct UltimatesTest : UnitWorld
{
	// The second tap isn't checked here, so callers have to judge by the skill's effects or its
	// status whether it started.
	IActiveSkill& Press(IUnit& hero, std::string_view ultimate)
	{
		IActiveSkill& skill = hero.CombatManager().ActiveSkills().Add(Assets::Current().Get<ActiveSkillModel>(ultimate));
		Tap(hero);
		EXPECT_NE(skill.Status(), SkillStatus::Running) << "he hasn't the energy yet";
		hero.State().ReceiveSkillEnergy(100);
		Tap(hero);
		return skill;
	}

	static void Tap(IUnit& hero) { hero.CombatManager().SkillTaskManager().HandleEvent("Ultimate", ButtonState::Tap, 0); }

	IUnit& SpawnStanding(const Vector3& place)
	{
		IUnit& thug = SpawnEnemy("Thug", place);
		thug.EnemyController()->SetEnableAI(false);
		return thug;
	}
};

} // namespace

TEST_F(UltimatesTest, AWholeComboComesByOnePressAndItsLastBlowFinishes)
{
	IUnit& hero = SpawnHero("Vurever");
	// He has to take five blows over the two runs below, hence the limit of 1000.
	SpawnStanding({0, 0, 1.5f}).State().InitHealthLimit(1000);
	Pass(0.1f);
	std::vector<bool> finishes;
	// Declared after the vector its callback writes to, so it is destroyed before it.
	const Subscription sent = hero.CombatManager().OnDamageSend().Subscribe([&](const std::shared_ptr<DamageObject>& hit) {
		finishes.push_back(hit->Has(DamageAttribute::ComboFinished));
	});
	IActiveSkill& overload = Press(hero, "VureverOverload");
	// One second is time for two of the three blows, and the interruption cuts off the last. The
	// second run then has to give all three, which shows that it starts from the first blow and
	// doesn't go on where the combo was broken off.
	Pass(1);
	overload.Interrupt();
	EXPECT_THAT(finishes, ElementsAre(false, false));
	finishes.clear();
	hero.State().ReceiveSkillEnergy(100);
	Tap(hero);
	Pass(2.5f);
	EXPECT_THAT(finishes, ElementsAre(false, false, true)) << "it begins anew";
	EXPECT_EQ(overload.Status(), SkillStatus::Success);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(UltimatesTest, KorvexWrapsUpAllAroundHim)
{
	IUnit& hero = SpawnHero("Korvex");
	const std::array thugs{&SpawnStanding({0, 0, 4}), &SpawnStanding({0, 0, -4}), &SpawnStanding({3, 0, 0})};
	Pass(0.1f);
	IActiveSkill& storm = Press(hero, "KorvexWebStorm");
	Pass(1);
	for (const IUnit* thug : thugs)
		EXPECT_TRUE(thug->State().Attributes().Has(UnitAttribute::Stunned));
	Pass(1);
	EXPECT_EQ(storm.Status(), SkillStatus::Success);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(UltimatesTest, ZovozizadStrikesHarderForAWhile)
{
	IUnit& hero = SpawnHero("Zovozizad");
	Pass(0.1f);
	const auto power = [&] { return hero.Stats().GetStat(StatsUtility::BaseDamageMultiplier); };
	const float before = power();
	const auto wears = [&](const char* thing) {
		const auto worn = hero.Equipment().GetEquipment();
		return std::ranges::find(worn, EquipmentId(thing)) != worn.end();
	};
	// Interrupted right after it began, so the bonus must not turn up a second later either.
	Press(hero, "ZovozizadFury").Interrupt();
	Pass(1);
	EXPECT_FLOAT_EQ(power(), before) << "he was interrupted";
	hero.State().ReceiveSkillEnergy(100);
	Tap(hero);
	Pass(1);
	EXPECT_FLOAT_EQ(power(), before + 0.8f);
	EXPECT_TRUE(wears("LeftClaws"));
	// Counted from the first tap that takes effect, the second one comes at 7 s. At 13 s the bonus
	// is still there, and at 18 s it is gone. It stays at 0.8 and doesn't grow to 1.6, so a second
	// use renews the time but doesn't stack.
	Pass(6);
	hero.State().ReceiveSkillEnergy(100);
	Tap(hero);
	Pass(6);
	EXPECT_FLOAT_EQ(power(), before + 0.8f) << "it began anew";
	Pass(5);
	EXPECT_FLOAT_EQ(power(), before);
	EXPECT_FALSE(wears("LeftClaws"));
	EXPECT_THAT(Complaints(), IsEmpty());
}
