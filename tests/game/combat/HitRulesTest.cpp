/*
 * Checks how hits work on units with rules of their own: a shield bearer, an impatient boss, a
 * hero on the ground, a creature from a rift. The hero strikes through CostOf and StunOf, which
 * measure a hit by the health it takes and by the time it stuns; most tests then compare such
 * measures with each other instead of fixed numbers, so they bear changes to the content. Each
 * measure changes its victim, so the order of calls is part of the test.
 */
#include "engine/assets/Assets.h"
#include "engine/scene/SceneObject.h"
#include "game/city/districts/DistrictLockerDamageListener.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/ISkillTaskManager.h"
#include "game/skills/SkillModel.h"
#include "game/skills/SkillParameters.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "studio/effects/EffectPoolableElement.h"
#include "studio/effects/EffectsPoolsManger.h"
#include "tests/game/combat/FightWorld.h"

using namespace rooftop;
using testing::Contains;
using testing::IsEmpty;
using testing::IsSupersetOf;
using testing::Not;
using testing::SizeIs;

namespace {

// What content/combat/ makes of hits on those who are special.
struct HitRulesTest : FightWorld
{
	IUnit& Hero = SpawnHero("Korvex");

	int CostOf(IUnit& whom, std::string_view hit)
	{
		// Health is read right before and right after the strike, with no time between, so nothing
		// else can get into the difference.
		const int before = whom.Health().CurrentHp();
		Strike(Hero, whom, hit);
		return before - whom.Health().CurrentHp();
	}

	// How long this unit stands there and sways.
	float StunOf(IUnit& whom)
	{
		Strike(Hero, whom, "StunHit");
		// Without this a stun that never began would count as 0 seconds and pass for a very short
		// one.
		EXPECT_TRUE(Has(whom, UnitAttribute::Stunned));
		float time = 0;
		// Time goes in steps of 0.05, which is also how exact the answer is. The limit of 10
		// seconds keeps an endless stun from hanging the test.
		for (; Has(whom, UnitAttribute::Stunned) && time < 10; time += 0.05f)
			Pass(0.05f);
		return time;
	}
};

} // namespace

TEST_F(HitRulesTest, BehindHisArmsOnlyWhatThrowsPeopleDownReachesHim)
{
	IUnit& bearer = SpawnEnemy("Shieldman", {0, 0, 1.5f});
	// Enough health to outlive all these hits, so that death never mixes into what is measured.
	bearer.State().InitHealthLimit(10000);
	Pass(0.1f);
	// The price of a hit with his arms down, against which the blocked one is compared.
	const int open = CostOf(bearer, "HeavyHit");
	Pass(0.1f);
	CostOf(bearer, "HeavyHit"); // now he gets them up
	EXPECT_TRUE(Has(bearer, UnitAttribute::MeleeBlocking));
	EXPECT_LT(CostOf(bearer, "HeavyHit"), open / 2);
	EXPECT_TRUE(Has(bearer, UnitAttribute::MeleeBlocking));
	// A knockdown breaks the block at once and takes him to the ground, where a heavy hit had left
	// the block standing.
	Strike(Hero, bearer, "KnockDownHit");
	EXPECT_FALSE(Has(bearer, UnitAttribute::MeleeBlocking));
	EXPECT_THAT(Watch(bearer, 2), Contains("GroundHit"));

	// Time to get up again. Two more heavy hits then bring the block back, and this time it has to
	// end by itself, since nobody strikes him in the next two seconds.
	Pass(8);
	CostOf(bearer, "HeavyHit");
	Pass(0.1f);
	CostOf(bearer, "HeavyHit");
	EXPECT_TRUE(Has(bearer, UnitAttribute::MeleeBlocking));
	Pass(2);
	EXPECT_FALSE(Has(bearer, UnitAttribute::MeleeBlocking));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(HitRulesTest, NoArmsHelpAgainstFire)
{
	IUnit& hero = SpawnHero("Vurever", {0, 0, 3});
	IUnit& bearer = SpawnEnemy("Shieldman", {0, 0, 4.5f});
	bearer.State().InitHealthLimit(10000);
	// Here the block is given directly instead of being provoked by two hits, so the fire is the
	// first thing to reach him.
	bearer.State().Attributes().TryApply(UnitAttribute::MeleeBlocking);
	bearer.State().Attributes().TryApply(UnitAttribute::CanAutoMeleeBlock);
	Pass(0.2f);
	const int before = bearer.Health().CurrentHp();
	hero.CombatManager().ActiveSkills().Add(Assets::Current().Get<ActiveSkillModel>("VureverFireRing")).Use(ButtonState::Press, {});
	// A blocked hit would neither throw him back like this nor cost as much as 35.
	EXPECT_THAT(Watch(bearer, 1), Contains("HitAndStandUp"));
	EXPECT_GE(before - bearer.Health().CurrentHp(), 35);
}

TEST_F(HitRulesTest, ABossWhoHasLostHisPatienceIsntHeldForLong)
{
	IUnit& boss = SpawnEnemy("BossForeman", {0, 0, 2});
	EXPECT_TRUE(Has(boss, UnitAttribute::Boss));
	Pass(0.1f);
	const float before = StunOf(boss);
	boss.Health().SetNormalize(0.4f);
	Pass(5);
	// Stops whatever the boss began in those five seconds, so that the second stun meets him as
	// idle as possible and the times can be compared.
	boss.CombatManager().ActiveSkills().InterruptAll();
	EXPECT_LT(StunOf(boss), 0.7f * before);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(HitRulesTest, TheHeroGetsUpInPeace)
{
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 1.5f});
	Strike(thug, Hero, "KnockDownHit");
	// Waits for the moment he starts to rise, however long the knockdown takes, but 10 seconds at
	// most.
	for (float time = 0; !Has(Hero, UnitAttribute::StandingUp) && time < 10; time += 0.05f)
		Pass(0.05f);
	const int health = Hero.Health().CurrentHp();
	Strike(thug, Hero, "KnockDownHit");
	// Damage still goes through while he rises; what he is spared is being thrown down again.
	EXPECT_LT(Hero.Health().CurrentHp(), health);
	EXPECT_THAT(Watch(Hero, 2), Not(Contains("Knockdown")));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(HitRulesTest, SmokeDoesntPutTheHeroOnHisFeet)
{
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 1.5f});
	Strike(thug, Hero, "KnockDownHit");
	Pass(0.3f);
	const int health = Hero.Health().CurrentHp();
	std::vector<std::string> story;
	// Up to 40 rounds of 0.1 seconds, so about 4 in all, with a smoke hit in each. Every Watch
	// begins with the current reaction, so the joined story repeats names, and the check asks just
	// that the three stages are among them.
	for (int i = 0; i < 40 && Reactions(Hero) != ""; ++i)
	{
		Hero.TakeHit(Assets::Current().Get<DistrictLockerDamageConfig>("LockerSmoke")->Damage.Copy());
		std::ranges::copy(Watch(Hero, 0.1f), std::back_inserter(story));
	}
	EXPECT_LT(Hero.Health().CurrentHp(), health);
	EXPECT_THAT(story, IsSupersetOf({"FallDown", "GroundHit", "StandUp"}));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(HitRulesTest, WhoCameThroughARiftVanishesInSparks)
{
	IUnit& hound = SpawnEnemy("RiftHound", {0, 0, 1.5f});
	const auto& sparks =
		Game.Engine.Services().Resolve<EffectsPoolsManger>().GetPool<EffectPoolableElement>(EffectSelector("riftSparks"));
	// One hundredth of his health, so that the light hit is sure to kill.
	hound.Health().SetNormalize(0.01f);
	Strike(Hero, hound, "LightHit");
	Pass(1);
	// The sparks belong to his vanishing, not to his death: none after 1 second, one set after
	// 2.3.
	EXPECT_THAT(sparks.GetActiveElements(), IsEmpty());
	Pass(1.3f);
	EXPECT_THAT(sparks.GetActiveElements(), SizeIs(1));
	EXPECT_FALSE(hound.Body().Transform().IsActive());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(HitRulesTest, WhoeverStandsRightAheadIsSlidInto)
{
	// One in the path of the slide and one equally near at the side, so being close isn't enough
	// to be hit.
	IUnit& ahead = SpawnEnemy("Thug", {0, 0, 1.5f});
	IUnit& aside = SpawnEnemy("Thug", {-1.5f, 0, 0});
	Pass(0.1f);
	Hero.CombatManager().SkillTaskManager().HandleEvent("Evade", ButtonState::Press, 0);
	Pass(0.6f);
	EXPECT_LT(ahead.Health().Normalize(), 1);
	EXPECT_EQ(aside.Health().Normalize(), 1);
	EXPECT_GT(Hero.Body().Position().z, ahead.Body().Position().z) << "past him";
	EXPECT_FALSE(Has(Hero, UnitAttribute::Evading));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(HitRulesTest, TheHeroDucksOutOfAFlinchButNotOutOfMore)
{
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 1.5f});
	for (const auto& [hit, ducks] : {std::pair("LightHit", true), std::pair("StunHit", false), std::pair("KnockDownHit", false)})
	{
		SCOPED_TRACE(hit);
		Strike(thug, Hero, hit);
		// Early enough for every one of these reactions to be still going on when he tries to
		// dodge.
		Pass(0.3f);
		Hero.CombatManager().SkillTaskManager().HandleEvent("Evade", ButtonState::Press, 0);
		EXPECT_EQ(Has(Hero, UnitAttribute::Evading), ducks);
		// Lets both the reaction and the dodge end before the next hit.
		Pass(6);
	}
	EXPECT_THAT(Complaints(), IsEmpty());
}
