#pragma once

#include "base/Ref.h"

#include <memory>

namespace rooftop {

class IUnit;
class WeaponController;
struct WeaponPreset;

// A weapon that a unit holds only for as long as its skill needs it.
class BorrowedWeapon
{
public:
	// Does nothing if the unit holds such a weapon already.
	void Equip(const IUnit& unit, const std::shared_ptr<const WeaponPreset>& weapon);

	// A weapon that was knocked out of the unit's hand stays where it fell.
	void Remove(const IUnit& unit, bool startTriggers);

private:
	Ref<WeaponController> _weapon;
};

} // namespace rooftop
