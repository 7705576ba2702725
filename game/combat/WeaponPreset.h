#pragma once

#include "base/ids/PoolableElementId.h"
#include "base/records/Describe.h"
#include "game/audio/SoundKey.h"
#include "game/units/UnitAnimationsStyle.h"

namespace rooftop {

class SceneObject;
struct PassiveSkillModel;
struct UnitCounterReactionsConfig;

// Where a unit holds a weapon.
enum class WeaponEquipType
{
	Left = 1,
	Right = 2,
	TwoHanded = 4,
	Hands = 8, // nothing in them
};
ENUM(WeaponEquipType, Left, Right, TwoHanded, Hands)

enum class WeaponType
{
	Melee = 1,
	Range = 2,
};
ENUM(WeaponType, Melee, Range)

// How a weapon changes whoever holds it.
struct WeaponUnitSettings
{
	UnitAnimationsStyles Styles;
	List<std::shared_ptr<const PassiveSkillModel>> PassiveSkills = Empty;
	std::shared_ptr<const UnitCounterReactionsConfig> CounterReactions;

	DESCRIBED(WeaponUnitSettings)
};

// A kind of weapon.
struct WeaponPreset
{
	WeaponEquipType EquipType = WeaponEquipType::Right;
	rooftop::WeaponType WeaponType = rooftop::WeaponType::Melee;

	// The template for each way of holding it, and the bone, if it isn't simply the hand.
	std::shared_ptr<const SceneObject> WeaponLeftHand;
	std::shared_ptr<const SceneObject> WeaponRightHand;
	std::shared_ptr<const SceneObject> WeaponTwoHanded;
	std::string LeftHandBone;
	std::string RightHandBone;

	float LaserMaxDistance = 10;
	PoolableElementId MuzzleFlashId;
	SoundKey ShootSound;
	SoundKey ShootSoundFar;
	float DistanceToCameraForShootSoundFar = -1; // metres; without one it is never far

	Owned<WeaponUnitSettings> SettingsForUnit; // without them it changes nobody

	DESCRIBED(WeaponPreset)
};

} // namespace rooftop
