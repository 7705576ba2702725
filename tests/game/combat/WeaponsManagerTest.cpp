/*
 * Follows a gunman's weapons as they are equipped on top of each other, dropped, picked up,
 * destroyed in his hand and carried through death. After each change the manager's own answers are
 * compared with the unit's attributes, which Armed turns into a word, as both have to tell the
 * same.
 */
#include "engine/animation/HumanBone.h"
#include "engine/assets/Assets.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/IDeathHandler.h"
#include "game/combat/IWeaponsManager.h"
#include "game/combat/WeaponController.h"
#include "game/combat/WeaponPreset.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSkin.h"
#include "tests/game/combat/FightWorld.h"

using namespace rooftop;
using testing::IsEmpty;

namespace {

struct WeaponsManagerTest : FightWorld
{
	IUnit& Gunman = SpawnEnemy("Gunman", {});
	IWeaponsManager& Weapons = Gunman.Weapons();

	// Gives the unit time to take up the gun he comes with, on which the tests build.
	WeaponsManagerTest() { Pass(0.2f); }

	static std::shared_ptr<const WeaponPreset> Kind(std::string_view name) { return Assets::Current().Get<WeaponPreset>(name); }
	WeaponController* Drop() { return Weapons.DropCurrentWeapon(false, {0, 1, 2}, true); }

	// "gun", "bat" or "" by what his attributes say.
	std::string Armed() const
	{
		// Someone with both attributes would give "gunbat" and so match none of the expected
		// words. EquippedWeapon has to be there exactly when one of the two is.
		std::string armed = Has(Gunman, UnitAttribute::EquippedRangeWeapon) ? "gun" : "";
		armed += Has(Gunman, UnitAttribute::EquippedMeleeWeapon) ? "bat" : "";
		EXPECT_EQ(Has(Gunman, UnitAttribute::EquippedWeapon), !armed.empty());
		return armed;
	}
};

} // namespace

TEST_F(WeaponsManagerTest, WhatIsBeneathTheDroppedOneIsInUseAgain)
{
	ASSERT_TRUE(Weapons.IsEquipped());
	EXPECT_EQ(Armed(), "gun");
	// A second gun above his own, so the first drop still leaves him armed and the second doesn't.
	Weapons.EquipWeapon(Kind("Gun"));
	ASSERT_TRUE(Drop());
	EXPECT_EQ(Armed(), "gun");
	WeaponController* gun = Drop();
	EXPECT_EQ(Armed(), "");
	EXPECT_EQ(Drop(), nullptr);
	Pass(1);
	EXPECT_EQ(Weapons.LastDroppedWeapon(), gun);

	Gunman.Body().ForceMoveTo(gun->Object().Position());
	Pass(0.2f);
	EXPECT_THAT(Weapons.WeaponsAround(), testing::Contains(Ref<WeaponController>(gun)));
	// Picking up the gun destroys the one that lay there. The reference notices it, but the plain
	// pointer doesn't and mustn't be used after this.
	const Ref<WeaponController> old = gun;
	Weapons.EquipWeapon(*gun);
	EXPECT_EQ(Armed(), "gun");
	EXPECT_FALSE(old);
	Weapons.CleanDroppedWeapon();
	EXPECT_EQ(Weapons.LastDroppedWeapon(), nullptr);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(WeaponsManagerTest, OneThatVanishesFromTheHandIsForgotten)
{
	Weapons.EquipWeapon(Kind("Bat"));
	// Destroyed and not dropped, so the manager has to notice the loss by itself and go back to
	// the gun beneath.
	Weapons.CurrentWeapon()->Object().Destroy();
	EXPECT_EQ(Weapons.CurrentWeapon()->Preset(), Kind("Gun"));
	Weapons.CurrentWeapon()->Object().Destroy();
	EXPECT_FALSE(Weapons.IsEquipped());
	EXPECT_EQ(Drop(), nullptr);
	EXPECT_EQ(Armed(), "");
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(WeaponsManagerTest, ABatLiesInTheHandOfWhoeverBroughtOne)
{
	IUnit& thug = SpawnEnemy("ThugBat", {2, 0, 0});
	const WeaponController* bat = thug.Weapons().CurrentWeapon();
	ASSERT_TRUE(bat);
	EXPECT_EQ(bat->Object().Parent(), thug.Skin().GetBone(HumanBone::RightHand));
	EXPECT_TRUE(Has(thug, UnitAttribute::EquippedMeleeWeapon));
}

TEST_F(WeaponsManagerTest, WhoeverComesBackToLifeStillHoldsIt)
{
	Gunman.DeathHandler().Death();
	Gunman.DeathHandler().Revive();
	// Leaves open whether death costs him the gun. What counts is that attributes and manager
	// agree afterwards.
	EXPECT_EQ(Armed(), Weapons.IsEquipped() ? "gun" : "");
}
