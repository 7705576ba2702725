/*
 * Checks enemy skills with stones, stamps and bombs, and the choice of a target for a web. Spawn
 * puts an enemy in place with its AI off and turned to the hero, so that it acts only when Use
 * starts a skill from the assets. The outcome is read from health lost, from the weapon in hand
 * and from attributes. The web test needs no skill and asks the finder directly.
 */
#include "engine/assets/Assets.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IWeaponsManager.h"
#include "game/enemies/IEnemyController.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/skills/SkillParameters.h"
#include "game/skills/webs/WebTargetFinder.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IsDead.h"
#include "game/units/UnitAttribute.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::IsEmpty;

namespace {

// What the syndicate's people can do.
struct DazuTest : UnitWorld
{
	IUnit& Hero = SpawnHero("Korvex");

	IUnit& Spawn(std::string_view kind, const Vector3& place)
	{
		IUnit& enemy = SpawnEnemy(kind, place);
		enemy.EnemyController()->SetEnableAI(false);
		enemy.Body().SetForward(Hero.Body().Position() - enemy.Body().Position());
		Pass(0.1f);
		return enemy;
	}

	// The stone test keeps the reference from its first call and interrupts later uses through it.
	// Adding the same asset again must therefore give back the same skill.
	static IActiveSkill& Use(IUnit& unit, std::string_view skill)
	{
		IActiveSkill& used = unit.CombatManager().ActiveSkills().Add(Assets::Current().Get<ActiveSkillModel>(skill));
		used.Use(ButtonState::None, {});
		return used;
	}

	static int Lost(const IUnit& unit) { return unit.Health().MaxHp() - unit.Health().CurrentHp(); }
};

} // namespace

TEST_F(DazuTest, AStoneIsTornOutThrownAndGone)
{
	IUnit& brute = Spawn("DazuBrute", {0, 0, 8});
	IActiveSkill& stone = Use(brute, "DazuStone");
	Pass(0.7f);
	// The torn out stone counts as the current weapon, so holding it shows up here and throwing it
	// empties the hands.
	ASSERT_TRUE(brute.Weapons().CurrentWeapon());
	Pass(2);
	EXPECT_EQ(stone.Status(), SkillStatus::Success);
	EXPECT_FALSE(brute.Weapons().CurrentWeapon());
	EXPECT_GT(Lost(Hero), 0);

	Use(brute, "DazuStone");
	Pass(0.7f);
	stone.Interrupt();
	EXPECT_FALSE(brute.Weapons().CurrentWeapon());

	brute.Weapons().EquipWeapon(Assets::Current().Get<WeaponPreset>("Bat"));
	const WeaponController* bat = brute.Weapons().CurrentWeapon();
	// The three moments are before the stone is out, while it is held and after the throw is over.
	// The pointer is compared, so it must be the very same bat that comes back and not a new one.
	for (const float until : {0.1f, 0.7f, 3.0f})
	{
		Use(brute, "DazuStone");
		Pass(until);
		stone.Interrupt();
		EXPECT_EQ(brute.Weapons().CurrentWeapon(), bat) << "after " << until << " seconds";
	}
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(DazuTest, ThereIsRoomBetweenTheWavesOfAStamp)
{
	for (const auto& [aside, isHit] : {std::pair(0.0f, true), std::pair(1.7f, false)})
	{
		SCOPED_TRACE(aside);
		IUnit& brute = Spawn("DazuBrute", {0, 0, 8});
		// The hero is not healed between rounds, so a hit shows as a loss greater than the one
		// before the stamp.
		const int lost = Lost(Hero);
		Use(brute, "DazuStamp");
		// Both places are 8 away along z; straight ahead a wave hits, while 1.7 to the side the
		// hero stands in the gap.
		Hero.Body().ForceMoveTo(brute.Body().Position() + Vector3(aside, 0, -8));
		Pass(2.5f);
		EXPECT_EQ(Lost(Hero) > lost, isHit);
		brute.Body().Destroy();
	}
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(DazuTest, ABombTakesEverybodyAlong)
{
	IUnit& fighter = Spawn("DazuFighter", {0, 0, 2});
	IUnit& friendly = Spawn("Thug", {1, 0, 3});
	IUnit& far = Spawn("Thug", {0, 0, 9});
	Use(fighter, "DazuBomb");
	// Death and invisibility come within Use itself, the damage to others shortly after. The other
	// thug, about 1.4 away, suffers as the hero does, while the one 7 away is spared.
	EXPECT_TRUE(IsDead(fighter));
	EXPECT_TRUE(fighter.State().Attributes().Has(UnitAttribute::Invisible));
	Pass(0.1f);
	EXPECT_GT(Lost(Hero), 0);
	EXPECT_EQ(Lost(far), 0);
	EXPECT_GT(Lost(friendly), 0);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(DazuTest, WhoStandsBestForAWebIsTheLeastAside)
{
	IUnit& aside = Spawn("Thug", {1, 0, 4});
	IUnit& ahead = Spawn("Thug", {0.3f, 0, 6});
	IUnit& behind = Spawn("Thug", {0, 0, -5});
	Spawn("Thug", {0, 0, 20});
	const Vector2 everywhere{-100, 100};
	// Both thugs in front are within 2 to 10, but the one at 0.3 by 6 is about 3 degrees off the
	// line and the one at 1 by 4 about 14, so the farther one wins. The thug at 20 is out of
	// range.
	EXPECT_EQ(FindWebTarget(Hero, {2, 10}, everywhere), &ahead);
	// Negative distances search behind the hero, where the thug at -5 lies between -2 and -10.
	EXPECT_EQ(FindWebTarget(Hero, {-2, -10}, everywhere), &behind);
	// The distances may come in either order. A side range of 0.8 to 2 leaves just the thug at x =
	// 1, and once he is lying down nobody is left.
	EXPECT_EQ(FindWebTarget(Hero, {10, 2}, {0.8f, 2}), &aside);
	aside.State().Attributes().TryApply(UnitAttribute::Laying);
	EXPECT_EQ(FindWebTarget(Hero, {10, 2}, {0.8f, 2}), nullptr);
}
