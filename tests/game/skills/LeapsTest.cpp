/*
 * Plays through skills that carry their user to a target: a hound's pounce, a hero's chain from
 * one unit to the next and a ninja's kick. A test spawns the units, teaches the skill, uses it and
 * passes time in small steps. The Struck list then tells who was hit and in which order, and the
 * skill's status how it ended.
 */
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatMessagesReceiver.h"
#include "game/enemies/IBotTargetsStorage.h"
#include "game/enemies/IEnemyController.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/BattleScreenSignals.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/SkillParameters.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IsDead.h"
#include "game/units/UnitAttribute.h"
#include "tests/game/skills/StruckUnits.h"

using namespace rooftop;
using testing::AllOf;
using testing::Contains;
using testing::ElementsAre;
using testing::FloatEq;
using testing::IsEmpty;

namespace {

struct LeapsTest : StruckUnits
{
	IUnit& SpawnHound(const Vector3& place)
	{
		IUnit& hound = SpawnEnemy("RiftHound", place);
		// Without its own will the hound pounces only when a test tells it to.
		hound.EnemyController()->SetEnableAI(false);
		return hound;
	}
};

} // namespace

TEST_F(LeapsTest, AHoundPouncesOnTheHeroButNotOnOneWhoEvades)
{
	IUnit& hero = SpawnHero("Korvex");
	hero.State().InitHealthLimit(10000);
	IUnit& hound = SpawnHound({0, 0, 6});
	IActiveSkill& pounce = Teach(hound, "HoundPounce");
	Pass(0.1f);
	pounce.Use(ButtonState::None, {});
	Pass(0.7f);
	// The threat rises before anybody is struck, which is the hero's time to evade.
	EXPECT_GT(hound.State().Threat(), 0.6f);
	EXPECT_THAT(Struck, IsEmpty());
	Pass(1);
	EXPECT_LT(Distance(hero.Body().Position(), hound.Body().Position()), 1.5f);
	// Any of the three will do, as the exact stage of his fall at this moment doesn't matter.
	EXPECT_TRUE(hero.State().Attributes().HasAny(std::array{UnitAttribute::FlyingUp, UnitAttribute::FlyingDown, UnitAttribute::Laying}));
	Pass(0.2f);
	EXPECT_EQ(hound.State().Threat(), 0) << "it is too late to evade";
	Pass(2.3f);
	EXPECT_THAT(Struck, ElementsAre(&hero, &hero, &hero, &hero)) << "down, twice, and once more";
	EXPECT_EQ(pounce.Status(), SkillStatus::Success);

	// Forgets the first pounce, so that the empty list at the end speaks of the second alone.
	Struck.clear();
	hound.Body().Transform().SetPosition(hero.Body().Position() + Vector3(0, 0, 6));
	const Vector3 place = hero.Body().Position();
	pounce.Use(ButtonState::None, {});
	Pass(1);
	// He evades for a tenth of a second and is then put 4 aside. The hound still lands within 1 of
	// his old place, so it doesn't follow him, and a pounce that hits nobody still counts as a
	// success.
	hero.State().Attributes().TryApply(UnitAttribute::Evading);
	Pass(0.1f);
	hero.State().Attributes().TryRemove(UnitAttribute::Evading);
	hero.Body().Transform().SetPosition(place + Vector3(4, 0, 0));
	Pass(2);
	EXPECT_LT(Distance(hound.Body().Position(), place), 1);
	EXPECT_THAT(Struck, IsEmpty());
	EXPECT_EQ(pounce.Status(), SkillStatus::Success);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(LeapsTest, AHoundThatIsNearlyBeatenFades)
{
	SpawnHero("Korvex");
	// A reference that can become empty, because the hound may be destroyed while time passes.
	// That is why it is tested before IsDead looks at it. Its AI is off, so it fades without it.
	const Ref<IUnit> hound = SpawnHound({0, 0, 6});
	Pass(1);
	hound->Health().SetNormalize(0.05f);
	Pass(1);
	EXPECT_TRUE(!hound || IsDead(*hound));
}

TEST_F(LeapsTest, AChainGoesFromOneToTheNextForAsLongAsTheButtonIsPressedInTime)
{
	IUnit& hero = SpawnHero("Zovozizad");
	IUnit& first = SpawnDummy({0, 0, 3});
	IUnit& second = SpawnDummy({0, 0, 7});
	IUnit& third = SpawnDummy({0, 0, 11});
	IActiveSkill& chain = Teach(hero, "ZovozizadChain");
	hero.State().SetSkillEnergy(100);
	std::vector<float> shown;
	const Subscription hits = Game.Engine.Services().Signals().Subscribe<ShowHitsDamageSignal>(
		[&](const ShowHitsDamageSignal& signal) { shown.push_back(signal.DamageMultiplier); });
	Pass(0.1f);
	chain.Use(ButtonState::None, {});
	Pass(0.17f);
	EXPECT_FALSE(chain.TryContinue(ButtonState::Press)) << "too early";
	// At most 240 frames, or 4 seconds, so a chain that never ends fails the checks instead of
	// hanging the test. The button is pressed in every frame until two are struck, and the third
	// is then hit without another press.
	for (int frame = 0; frame < 240 && chain.Status() == SkillStatus::Running; ++frame)
	{
		if (Struck.size() < 2)
			chain.TryContinue(ButtonState::Press);
		Pass(1.0f / 60);
	}
	EXPECT_THAT(Struck, ElementsAre(&first, &second, &third));
	// Each further hit adds 0.2 to the multiplier shown.
	EXPECT_THAT(shown, ElementsAre(FloatEq(1), FloatEq(1.2f), FloatEq(1.4f)));
	EXPECT_EQ(chain.Status(), SkillStatus::Success);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(LeapsTest, WhoHasDiedSinceSomebodyAskedIsNobodysTarget)
{
	IUnit& hero = SpawnHero("Korvex");
	IUnit& ninja = SpawnEnemy("Ninja", {0, 0, -5});
	ninja.EnemyController()->SetEnableAI(false);
	IActiveSkill& kick = Teach(ninja, "NinjaKick");
	Get<IBotTargetsStorage>().Add(hero);
	Pass(0.1f);
	// Asked while the first hero lives, so that a target remembered from this question would be
	// gone by the time the kick is used.
	EXPECT_TRUE(kick.IsAvailable("Attack", ButtonState::None));
	hero.Body().Destroy();
	Pass(0.1f);
	IUnit& next = SpawnHero("Varu", {0, 0, 1});
	next.State().InitHealthLimit(10000);
	Get<IBotTargetsStorage>().Add(next);
	Pass(0.1f);
	kick.Use(ButtonState::None, {});
	Pass(1.5f);
	EXPECT_THAT(Struck, ElementsAre(&next));
	next.Body().Destroy();
	Pass(0.1f);
	kick.Use(ButtonState::None, {});
	// No time passes in between: with no target left, the skill fails within Use itself.
	EXPECT_EQ(kick.Status(), SkillStatus::Failed) << "there is nobody";
	EXPECT_THAT(Complaints(), IsEmpty());
}
