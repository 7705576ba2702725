/*
 * Tests a unit's health stage against a number, and the weapon in its hand against a preset.
 */
#include "game/combat/conditions/FighterConditions.h"

#include "game/combat/IWeaponsManager.h"
#include "game/combat/WeaponController.h"
#include "game/combat/WeaponPreset.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"

namespace rooftop {

DESCRIBE(UnitHealthStageCondition, UnitStage, Stage)
DESCRIBE(WeaponCondition, IsEquipped, WeaponPreset)

bool UnitHealthStageCondition::IsPassed(const IUnit& unit) const
{
	return MathUtility::Compare(static_cast<float>(unit.State().HealthStage()), static_cast<float>(Stage), UnitStage);
}

bool WeaponCondition::IsPassed(const IUnit& unit) const
{
	const WeaponController* weapon = unit.Weapons().CurrentWeapon();
	// With IsEquipped false, WeaponPreset plays no part: a unit with any weapon in hand fails, one
	// with none passes.
	return weapon ? IsEquipped && weapon->Preset() == WeaponPreset : !IsEquipped;
}

} // namespace rooftop
