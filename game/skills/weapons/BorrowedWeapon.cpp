/*
 * Equips a weapon for a skill and remembers it, so that removal drops that very weapon and leaves
 * alone whatever else the unit holds by then.
 */
#include "game/skills/weapons/BorrowedWeapon.h"

#include "base/maths/Vector3.h"
#include "game/combat/IWeaponsManager.h"
#include "game/combat/WeaponController.h"
#include "game/units/IUnit.h"

namespace rooftop {

void BorrowedWeapon::Equip(const IUnit& unit, const std::shared_ptr<const WeaponPreset>& weapon)
{
	const WeaponController* own = unit.Weapons().CurrentWeapon();
	if (!weapon || (own && own->Preset() == weapon))
		return;
	unit.Weapons().EquipWeapon(weapon);
	// An unchanged current weapon means that nothing was equipped. Recording it would make Remove
	// drop the unit's own weapon.
	if (unit.Weapons().CurrentWeapon() != own)
		_weapon = unit.Weapons().CurrentWeapon();
}

void BorrowedWeapon::Remove(const IUnit& unit, bool startTriggers)
{
	if (_weapon && _weapon.Get() == unit.Weapons().CurrentWeapon())
		unit.Weapons().DropCurrentWeapon(true, Vector3::Zero, startTriggers);
	_weapon = nullptr;
}

} // namespace rooftop
