/*
 * Lets a gunman use his shooting skill on a hero and checks when it hurts and when it misses. The
 * fixture gives him the skill and counts the messages about misses, Shoot starts a fresh attempt
 * and Finish waits until it is over. In between the tests step in, by dodging, coming near or
 * taking the gun away.
 */
#include "engine/assets/Assets.h"
#include "engine/scene/Scenes.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/ICombatMessagesReceiver.h"
#include "game/combat/IWeaponsManager.h"
#include "game/combat/WeaponController.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/ranged/WeaponShootSkill.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitSkin.h"
#include "tests/game/combat/FightWorld.h"

using namespace rooftop;
using testing::IsEmpty;

namespace {

struct GunmanTest : FightWorld
{
	// Members are set up in the order in which they are written: the skill needs the gunman and
	// the model, and the counter has to be there before a message can arrive.
	IUnit& Hero = SpawnHero("Korvex");
	IUnit& Gunman = SpawnEnemy("Gunman", {0, 0, 8});
	std::shared_ptr<const WeaponShootSkillModel> Model = Assets::Current().Get<WeaponShootSkillModel>("GunmanShot");
	IActiveSkill& Shot = Gunman.CombatManager().ActiveSkills().Add(Model);
	int Misses = 0;
	Subscription Messages = Get<ICombatMessagesReceiver>().OnMessageReceived().Subscribe(
		[this](const CombatMessageData& message) { Misses += message.Type == CombatMessageType::Miss; });

	GunmanTest() { Pass(0.2f); }

	void Shoot(float seconds = 0)
	{
		// Health and misses start afresh, so that a second shot in the same test is judged by
		// itself.
		Hero.Health().Restore();
		Misses = 0;
		Shot.Use(ButtonState::None, {});
		Pass(seconds);
	}

	int Lost() const { return Hero.Health().MaxHp() - Hero.Health().CurrentHp(); }

	void Finish()
	{
		// Waits at most 10 s for the skill, so a shot that doesn't end fails a check instead of
		// hanging the test. The second after the loop is for what still follows.
		for (int second = 0; second < 10 && Shot.Status() == SkillStatus::Running; ++second)
			Pass(1);
		Pass(1);
	}
};

} // namespace

TEST_F(GunmanTest, HeAimsThenHitsTwice)
{
	Shoot(1.1f);
	EXPECT_EQ(Lost(), 0);
	EXPECT_GT(Gunman.State().Threat(), 0.9f);
	Finish();
	EXPECT_EQ(Shot.Status(), SkillStatus::Success);
	EXPECT_EQ(Lost(), Model->AttackImpact());
	EXPECT_EQ(Misses, 0);
	EXPECT_EQ(Gunman.State().Threat(), 0);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(GunmanTest, WhoeverDodgesInTimeOrHidesIsMissed)
{
	Shoot(0.2f);
	Hero.State().Attributes().TryApply(UnitAttribute::Evading);
	Pass(0.1f);
	Hero.State().Attributes().TryRemove(UnitAttribute::Evading);
	Finish();
	EXPECT_GT(Lost(), 0) << "too early";

	Shoot(0.6f);
	// He evades only from 0.6 to 0.7 s, and yet both shots miss, though they come after 1.1 s.
	// From 0.2 to 0.3 s was too early.
	Hero.State().Attributes().TryApply(UnitAttribute::Evading);
	Pass(0.1f);
	Hero.State().Attributes().TryRemove(UnitAttribute::Evading);
	Finish();
	EXPECT_EQ(Lost(), 0);
	EXPECT_EQ(Misses, 2);
}

TEST_F(GunmanTest, WhoeverComesNearIsStruck)
{
	Shoot(0.2f);
	Hero.Body().ForceMoveTo(Gunman.Body().Position() - Vector3::Forward);
	Pass(1);
	EXPECT_GT(Lost(), 0);
	Finish();
	EXPECT_EQ(Shot.Status(), SkillStatus::Success);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(GunmanTest, AGunThatIsLostStaysWhereItFell)
{
	Shoot(0.5f);
	WeaponController* gun = Gunman.Weapons().DropCurrentWeapon(false, Vector3::Zero, false);
	ASSERT_TRUE(gun);
	Finish();
	EXPECT_NE(Shot.Status(), SkillStatus::Running);
	EXPECT_EQ(Lost(), 0);
	EXPECT_FALSE(gun->Laser && gun->Object().FindChild("Muzzle/Spot") && gun->Object().FindChild("Muzzle/Spot")->IsActive());
	EXPECT_LT(Distance(gun->Object().Position(), Gunman.Body().Position()), 2);
	Shot.Use(ButtonState::None, {});
	EXPECT_EQ(Shot.Status(), SkillStatus::Failed) << "without a gun";
	EXPECT_FALSE(Has(Gunman, UnitAttribute::ForceMoving));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(GunmanTest, ALeftHandedBossShootsAsWell)
{
	// Gone, so that the hero's loss can only be the boss's doing. Shot and Shoot belong to the
	// gunman and are of no use from here on.
	Gunman.Body().Destroy();
	IUnit& boss = SpawnEnemy("BossSmuggler", {0, 0, 8});
	Pass(0.2f);
	EXPECT_EQ(boss.Weapons().CurrentWeapon()->Object().Parent(), boss.Skin().GetBone(HumanBone::LeftHand));
	boss.CombatManager().ActiveSkills().Add(Model).Use(ButtonState::None, {});
	Pass(4);
	EXPECT_GT(Lost(), 0);
	EXPECT_THAT(Complaints(), IsEmpty());
}
