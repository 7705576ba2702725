/*
 * Plays whole fights in the air: a launch throws an enemy up, a combo keeps him there, and a slam
 * or a fall brings both down. The fixture sets up a hero with three skills and a thug who does not
 * act, and tests drive them by taps or by direct use. Besides heights and damage, most tests check
 * what is left afterwards, such as gravity, layer and complaints, because an ended or broken combo
 * must leave both able to fight on.
 */
#include "engine/assets/Assets.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/enemies/IEnemyController.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/ISkillTaskManager.h"
#include "game/skills/SkillModel.h"
#include "game/skills/SkillParameters.h"
#include "game/skills/throws/ThrownThings.h"
#include "game/units/AnimatorTriggerInfo.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "game/units/IsDead.h"
#include "game/units/UnitLayers.h"
#include "tests/game/combat/FightWorld.h"

using namespace rooftop;
using testing::IsEmpty;

namespace {

// Fights in the air.
struct AirTest : FightWorld
{
	IUnit& Hero = SpawnHero("Korvex");
	IUnit& Thug = SpawnStill("Thug", {0, 0, 1.5f});
	IActiveSkill& Launch = Learn(Hero, "KorvexAirLaunch");
	IActiveSkill& Combo = Learn(Hero, "KorvexAirCombo");
	IActiveSkill& Strike = Learn(Hero, "KorvexAirStrike");

	AirTest()
	{
		// Enough health for the thug to outlive the blows of these tests.
		Thug.State().InitHealthLimit(1000);
		Hero.State().SetSkillEnergy(100);
		Pass(0.2f);
	}

	IUnit& SpawnStill(std::string_view kind, const Vector3& place)
	{
		IUnit& enemy = SpawnEnemy(kind, place);
		// Without his own will he stays where he was put, so heights and distances depend on the
		// hero's skills alone.
		enemy.EnemyController()->SetEnableAI(false);
		return enemy;
	}

	static IActiveSkill& Learn(IUnit& unit, std::string_view skill)
	{
		return unit.CombatManager().ActiveSkills().Add(Assets::Current().Get<ActiveSkillModel>(skill));
	}

	void Tap(std::string_view family)
	{
		// One tap is three events in this order, all sent without letting time pass between them.
		for (ButtonState state : {ButtonState::Press, ButtonState::Release, ButtonState::Tap})
			Hero.CombatManager().SkillTaskManager().HandleEvent(family, state, 0);
	}

	static float HeightOf(const IUnit& unit) { return unit.Body().Position().y; }
	static int Lost(const IUnit& unit) { return unit.Health().MaxHp() - unit.Health().CurrentHp(); }

	void BeginCombo()
	{
		Launch.Use(ButtonState::Tap, {});
		Pass(0.4f);
		// Tapped while the launch is still running; this is what lets the combo follow. The loop
		// then waits for the launch to end, and callers check that the combo has taken over.
		Tap("Attack");
		while (Launch.Status() == SkillStatus::Running)
			Pass(1.0f / 60);
	}
};

} // namespace

TEST_F(AirTest, TapsInAJumpThrowSomebodyUpKeepHimThereAndSlamHimDown)
{
	Tap("Jump");
	Pass(0.3f);
	Tap("Attack");
	EXPECT_EQ(Launch.Status(), SkillStatus::Running);
	float highest = 0;
	int blows = 0;
	for (int frame = 0, lost = 0; frame < 240; ++frame)
	{
		// Taps on frames 11, 23, 35 and so on, five times a second, and stops once four blows have
		// landed.
		if (frame % 12 == 11 && blows < 4)
			Tap("Attack");
		Pass(1.0f / 60);
		highest = std::max(highest, HeightOf(Thug));
		// Adds one for a frame in which the lost health grew, however much it was.
		blows += Lost(Thug) > lost;
		lost = Lost(Thug);
		if (Combo.Status() == SkillStatus::Success)
			break;
	}
	EXPECT_EQ(Combo.Status(), SkillStatus::Success);
	EXPECT_EQ(blows, 5) << "a kick, three blows and the slam";
	EXPECT_GT(highest, 1.8f);
	EXPECT_LT(HeightOf(Thug), 0.3f);

	Pass(5);
	EXPECT_LT(HeightOf(Hero), 0.1f);
	EXPECT_EQ(Thug.Body().Transform().Layer(), Layers::Current().Find(LayerName::Enemy)) << "he fights on";
	EXPECT_TRUE(Thug.Body().Gravity() && Hero.Body().Gravity());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(AirTest, WithoutAnotherTapBothComeDown)
{
	BeginCombo();
	ASSERT_EQ(Combo.Status(), SkillStatus::Running);
	Pass(0.3f);
	EXPECT_GT(HeightOf(Thug), 1);
	// The hero has to hang beside his victim, not merely stay in the air.
	EXPECT_NEAR(HeightOf(Hero), HeightOf(Thug), 1);
	Pass(6);
	EXPECT_EQ(Combo.Status(), SkillStatus::Success);
	EXPECT_LT(HeightOf(Thug), 0.1f);
	EXPECT_LT(HeightOf(Hero), 0.1f);
	EXPECT_TRUE(Thug.Body().Gravity() && Hero.Body().Gravity());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(AirTest, WhoWasPulledUpByAWebComesDownToo)
{
	IActiveSkill& yank = Learn(Hero, "KorvexWebAirYank");
	yank.Use(ButtonState::Tap, {});
	Pass(0.3f);
	// Broken off on the way up, so the combo takes over a thug whom another skill has lifted.
	yank.Interrupt();
	Combo.Use(ButtonState::Tap, {});
	ASSERT_EQ(Combo.Status(), SkillStatus::Running);
	Pass(8);
	EXPECT_EQ(Combo.Status(), SkillStatus::Success);
	EXPECT_LT(HeightOf(Thug), 0.1f);
	EXPECT_TRUE(Thug.Body().Gravity());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(AirTest, WhoeverIsLetGoHalfwayFalls)
{
	BeginCombo();
	Pass(0.3f);
	Combo.Interrupt();
	EXPECT_FALSE(Has(Hero, UnitAttribute::Invulnerable));
	Pass(4);
	EXPECT_LT(HeightOf(Thug), 0.1f);
	EXPECT_FALSE(Has(Thug, UnitAttribute::Laying));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(AirTest, WhoeverIsHitRightAboveTheGroundCanBeHitAgain)
{
	BeginCombo();
	Pass(0.3f);
	Combo.Interrupt();
	// Waits for the last quarter of a metre of the fall, so the hit meets him while he is between
	// falling and landing.
	while (!Has(Thug, UnitAttribute::FlyingDown) || HeightOf(Thug) > 0.25f)
		Pass(1.0f / 60);
	// The qualified name is needed because the fixture's member Strike hides the function of the
	// base.
	FightWorld::Strike(Hero, Thug, "LightHit");
	Pass(3);
	EXPECT_EQ(Thug.Body().Transform().Layer(), Layers::Current().Find(LayerName::Enemy));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(AirTest, WhoeverDiesOrVanishesInTheAirEndsTheCombo)
{
	for (const bool vanishes : {false, true})
	{
		SCOPED_TRACE(vanishes);
		IUnit& other = SpawnStill("Thug", {0, 0, 1.2f});
		// The usual thug is moved far away, so the launch picks the new one.
		Thug.Body().Transform().SetPosition({20, 0, 20});
		Hero.State().SetSkillEnergy(100);
		Pass(0.1f);
		BeginCombo();
		ASSERT_EQ(Combo.Status(), SkillStatus::Running);
		Pass(0.45f);
		// Becomes empty when the unit is destroyed. The checks below ask it first, so that they do
		// not touch other after it has vanished.
		const Ref<IUnit> life = other;
		if (vanishes)
			other.Body().Destroy();
		else
			other.State().SetHealth(1);
		for (int i = 0; i < 20; ++i)
		{
			Tap("Attack");
			Pass(0.2f);
		}
		EXPECT_NE(Combo.Status(), SkillStatus::Running);
		EXPECT_TRUE(!life || IsDead(other));
		Pass(3);
		EXPECT_TRUE(!life || HeightOf(other) < 0.3f);
	}
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(AirTest, ALaunchReachesThoseAroundOnlyWithItsUpgrade)
{
	IUnit& beside = SpawnStill("Thug", {1.2f, 0, 0.5f});
	Pass(0.1f);
	Launch.Use(ButtonState::Tap, {});
	Pass(1);
	EXPECT_GT(Lost(Thug) + Lost(beside), 0);
	// Together with the line above: exactly one of the two was hit.
	EXPECT_TRUE(Lost(Thug) == 0 || Lost(beside) == 0);
	Pass(4);
	Hero.CombatManager().PassiveSkills().Add(Assets::Current().Get<PassiveSkillModel>("KorvexAirBurst"));
	const int before = std::min(Lost(Thug), Lost(beside));
	Hero.State().SetSkillEnergy(100);
	Launch.Use(ButtonState::Tap, {});
	Pass(1);
	// One of them had lost nothing before, so a higher minimum means that the one spared the first
	// time is struck now.
	EXPECT_GT(std::min(Lost(Thug), Lost(beside)), before);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(AirTest, ALaunchTakesWhoeverSwaysWithIt)
{
	for (const char* skill : {"KorvexAirLaunch", "VuvaVorUplift"})
	{
		SCOPED_TRACE(skill);
		Stun(Thug, {.ParameterName = "Stunn"}, 5);
		Hero.State().SetSkillEnergy(100);
		IActiveSkill& launch = Learn(Hero, skill);
		launch.SetParameters({.Target = Thug});
		launch.Use(ButtonState::Tap, {.Target = Thug});
		float highest = 0;
		// Follows him for 4 seconds and keeps the greatest height, as the moment of the peak
		// differs between the two skills.
		for (int frame = 0; frame < 240; ++frame)
		{
			Pass(1.0f / 60);
			highest = std::max(highest, HeightOf(Thug));
		}
		EXPECT_GT(highest, 1);
		Pass(3);
	}
}

TEST_F(AirTest, ALaunchMayBeToldWhomItIsFor)
{
	IUnit& far = SpawnStill("Thug", {0, 0, 12});
	Pass(0.1f);
	Launch.SetParameters({.Target = far});
	EXPECT_FALSE(Launch.IsAvailable("Attack", ButtonState::Tap)) << "out of reach";
	Launch.SetParameters({.Target = Thug});
	EXPECT_TRUE(Launch.IsAvailable("Attack", ButtonState::Tap));
	Launch.SetParameters({.Target = far});
	// A target that no longer exists counts as none. The launch then searches for itself and finds
	// the thug within reach.
	far.Body().Destroy();
	EXPECT_TRUE(Launch.IsAvailable("Attack", ButtonState::Tap)) << "he looks by himself";
}

TEST_F(AirTest, AStrikeGetsToWhoeverStandsLower)
{
	Thug.Body().Transform().SetPosition(Hero.Body().Position() + Vector3(0, 0, 6));
	Hero.Body().Transform().SetPosition(Hero.Body().Position() + Vector3::Up * 3);
	Strike.Use(ButtonState::Tap, {});
	// Long enough to arrive but not yet to hit: the damage is checked only after another 0.2 s.
	Pass(0.52f);
	EXPECT_NEAR(HeightOf(Hero), HeightOf(Thug), 0.2f);
	EXPECT_NEAR(Distance(Hero.Body().Position(), Thug.Body().Position()), 0.6f, 0.2f);
	// He dives downwards but must not stay tilted, so his forward direction is level again on
	// arrival.
	EXPECT_NEAR(Hero.Body().Forward().y, 0, 0.1f);
	Pass(0.2f);
	EXPECT_GT(Lost(Thug), 0);
	Pass(2);
	EXPECT_EQ(Strike.Status(), SkillStatus::Success);
	EXPECT_THAT(Complaints(), IsEmpty());
}
