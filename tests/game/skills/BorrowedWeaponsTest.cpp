/*
 * Follows weapons as they are dropped, fetched, picked up, thrown and lent by skills. The tests
 * compare what a unit holds before and after a skill, using HeldBy, and let the skill run out with
 * Finish. Skills that bring their own weapon must take it away at the end and give back what was
 * held before. The hero is spawned for each test together with the fixture, and several tests use
 * an enemy as the owner of the weapon.
 */
#include "engine/assets/Assets.h"
#include "engine/physics/BoxCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IWeaponsManager.h"
#include "game/combat/WeaponController.h"
#include "game/combat/WeaponPreset.h"
#include "game/enemies/IBotTargetsStorage.h"
#include "game/enemies/IEnemyController.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillParameters.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitLayers.h"
#include "tests/game/skills/StruckUnits.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Weapons that change hands.
struct BorrowedWeaponsTest : StruckUnits
{
	IUnit& Hero = SpawnHero("Korvex");

	// Hero is a member with an initializer, so it has been spawned by the time this body runs.
	BorrowedWeaponsTest() { Hero.State().SetSkillEnergy(100); }

	// Gives the name of the weapon's object, or an empty string for bare hands, so one call serves
	// both comparing weapons and checking for none.
	static std::string HeldBy(const IUnit& unit)
	{
		const WeaponController* weapon = unit.Weapons().CurrentWeapon();
		return weapon ? weapon->Object().Name() : "";
	}

	// Steps by 0.1 seconds for at most 100 steps, about ten seconds. A skill that hangs is then
	// still Running on return, and the caller's check of the status fails instead of the test
	// looping forever.
	void Finish(const IActiveSkill& skill)
	{
		for (int i = 0; i < 100 && skill.Status() == SkillStatus::Running; ++i)
			Pass(0.1f);
	}
};

} // namespace

TEST_F(BorrowedWeaponsTest, WhoeverLostHisBatFetchesIt)
{
	IUnit& thug = SpawnEnemy("ThugBat", {0, 0, 6});
	Pass(0.2f);
	const std::string bat = HeldBy(thug);
	ASSERT_FALSE(bat.empty());
	thug.EnemyController()->SetEnableAI(true);
	// The thug must bring this skill along, as it is not taught here and the result is
	// dereferenced at once.
	IActiveSkill& fetch = *thug.CombatManager().ActiveSkills().Get("FetchWeapon");
	EXPECT_FALSE(fetch.IsAvailable("Interaction", ButtonState::None)) << "he has it";
	thug.Weapons().DropCurrentWeapon(false, {3, 1, 0}, true);
	Pass(0.5f);
	ASSERT_TRUE(fetch.IsAvailable("Interaction", ButtonState::None));
	fetch.Use(ButtonState::None, {});
	Finish(fetch);
	EXPECT_EQ(fetch.Status(), SkillStatus::Success);
	EXPECT_EQ(HeldBy(thug), bat);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(BorrowedWeaponsTest, WhoeverCantGetToItLeavesIt)
{
	IUnit& thug = SpawnEnemy("ThugBat", {0, 0, 6});
	Pass(0.2f);
	WeaponController* bat = thug.Weapons().DropCurrentWeapon(false, Vector3::Zero, true);
	SceneObject& roof = Scenes::Current().Create("Roof");
	// The box is 3 high around a point 1.5 above the thug, so its top is at 3. The bat is put at
	// 3.5, just above that top and out of his reach.
	roof.SetPosition(thug.Body().Position() + Vector3(4, 1.5f, 0));
	roof.SetLayer(Layers::Current().Find(LayerName::Environment));
	roof.Add<BoxCollider>().Size = Vector3{2, 3, 2};
	bat->Object().SetPosition(roof.Position() + Vector3::Up * 2);
	IActiveSkill& fetch = *thug.CombatManager().ActiveSkills().Get("FetchWeapon");
	fetch.Use(ButtonState::None, {});
	Finish(fetch);
	EXPECT_EQ(fetch.Status(), SkillStatus::Failed);
	EXPECT_FALSE(fetch.IsAvailable("Interaction", ButtonState::None));
	// Giving up must also take back the forced movement, or the thug would stay bound to a walk
	// that has ended.
	EXPECT_FALSE(thug.State().Attributes().Has(UnitAttribute::ForceMoving));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(BorrowedWeaponsTest, AHeroTakesWhatLiesThereAndThrowsItAway)
{
	IUnit& thug = SpawnEnemy("ThugBat", {0, 0, 0.8f});
	Pass(0.2f);
	IActiveSkill& take = Teach(Hero, "VaruPickUp");
	EXPECT_FALSE(take.IsAvailable("Interaction", ButtonState::Tap));
	thug.Weapons().DropCurrentWeapon(false, {0, 0, -0.5f}, true);
	// The former owner is removed, so the bat must outlast him and be free for the hero to take.
	thug.Body().Destroy();
	Pass(0.5f);
	ASSERT_TRUE(take.IsAvailable("Interaction", ButtonState::Tap));
	// The multiplier with bare hands is kept for comparison, since the bat has to raise it.
	const float fists = Hero.Stats().GetStat(StatsUtility::BaseDamageMultiplier);
	take.Use(ButtonState::None, {});
	Finish(take);
	EXPECT_FALSE(HeldBy(Hero).empty());
	EXPECT_GT(Hero.Stats().GetStat(StatsUtility::BaseDamageMultiplier), fists);
	// The same skill works both ways: with empty hands it picks up, with a weapon in hand it
	// throws that away.
	take.Use(ButtonState::None, {});
	Finish(take);
	EXPECT_TRUE(HeldBy(Hero).empty());
	ASSERT_TRUE(Hero.Weapons().LastDroppedWeapon());
	// More than 0.3 from the hero means the weapon was thrown and did not just fall at his feet.
	EXPECT_GT(Distance(Hero.Weapons().LastDroppedWeapon()->Object().Position(), Hero.Body().Position()), 0.3f);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(BorrowedWeaponsTest, PistolsShootAtOneAfterAnotherForAsLongAsTheyAreAskedTo)
{
	IUnit& near = SpawnDummy({-1, 0, 4});
	IUnit& far = SpawnDummy({1.5f, 0, 7});
	IActiveSkill& pistols = Teach(Hero, "ZovozizadPistols");
	Pass(0.2f);
	pistols.Use(ButtonState::Tap, {});
	EXPECT_FALSE(HeldBy(Hero).empty());
	Pass(0.4f);
	EXPECT_TRUE(pistols.TryContinue(ButtonState::Tap));
	// The second request is accepted too but adds nothing further: the hits below remain four, two
	// on the nearer dummy and then two on the farther one.
	EXPECT_TRUE(pistols.TryContinue(ButtonState::Tap)) << "but that is still one more";
	Finish(pistols);
	Pass(1);
	EXPECT_THAT(Struck, ElementsAre(&near, &near, &far, &far));
	EXPECT_EQ(pistols.Status(), SkillStatus::Success);
	EXPECT_TRUE(HeldBy(Hero).empty());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(BorrowedWeaponsTest, OnlyWhatASkillTookItThrowsAway)
{
	IActiveSkill& pistols = Teach(Hero, "ZovozizadPistols");
	Hero.Weapons().EquipWeapon(Assets::Current().Get<WeaponPreset>("Bat"));
	const std::string bat = HeldBy(Hero);
	pistols.Use(ButtonState::Tap, {});
	EXPECT_NE(HeldBy(Hero), bat);
	// The pistol is taken out of the hero's hand while the skill still runs. At its end the skill
	// must bring the bat back and must not destroy a pistol it no longer holds.
	WeaponController* pistol = Hero.Weapons().DropCurrentWeapon(false, Vector3::Zero, false);
	Finish(pistols);
	EXPECT_EQ(HeldBy(Hero), bat);
	EXPECT_FALSE(pistol->IsGone());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(BorrowedWeaponsTest, ACasterHasHisStaffOnlyWhileHeCasts)
{
	Get<IBotTargetsStorage>().Add(Hero);
	IUnit& caster = SpawnEnemy("PortalCaster", {0, 0, 7});
	caster.EnemyController()->SetEnableAI(false);
	// The hero stands at a smaller z than the caster, so the caster has to look backwards to face
	// him.
	caster.Body().SetForward(-Vector3::Forward);
	IActiveSkill& bolts = Teach(caster, "RiftBolts");
	Pass(0.2f);
	bolts.Use(ButtonState::None, {});
	Pass(0.7f);
	EXPECT_FALSE(HeldBy(caster).empty());
	Finish(bolts);
	EXPECT_TRUE(HeldBy(caster).empty());
	// The staff is already gone when the skill ends, but bolts may still be on their way, so the
	// three hits are counted two seconds later.
	Pass(2);
	EXPECT_THAT(Struck, ElementsAre(&Hero, &Hero, &Hero));
	EXPECT_THAT(Complaints(), IsEmpty());
}
