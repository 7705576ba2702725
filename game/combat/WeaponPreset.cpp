/*
 * Lists the fields of a weapon kind, and separately those of the settings it owns for its holder,
 * for the record descriptions.
 */
#include "game/combat/WeaponPreset.h"

#include "engine/scene/SceneObject.h"
#include "game/combat/CounterReactions.h"
#include "game/skills/SkillModel.h"

namespace rooftop {

DESCRIBE(WeaponUnitSettings, Styles, PassiveSkills, CounterReactions)
DESCRIBE(WeaponPreset, EquipType, WeaponType, WeaponLeftHand, WeaponRightHand, WeaponTwoHanded, LeftHandBone,
	RightHandBone, LaserMaxDistance, MuzzleFlashId, ShootSound, ShootSoundFar, DistanceToCameraForShootSoundFar,
	SettingsForUnit)

} // namespace rooftop
