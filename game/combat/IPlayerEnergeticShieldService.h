#pragma once

#include "base/events/Property.h"

#include <memory>

namespace rooftop {

class IUnit;
struct DamageObject;
struct UnitPreset;

// A gadget of the player's heroes. In battle it blocks one hit with each of its charges, also for whoever helps him, and
// may send it back. When they are spent it fills up again after a while, as long as its owner is on the field.
class IPlayerEnergeticShieldService
{
public:
	virtual ~IPlayerEnergeticShieldService() = default;

	virtual const Property<int>& AbsorbHits() const = 0; // the charges that are left

	// The hero who has the shield; null if none has it any more.
	virtual void SetPlayer(const UnitPreset* skillOwnerPreset) = 0;

	// Sets the shield's figures; it keeps the charges that it has. A reflected hit is a copy of `reflectionDamage`, and
	// interrupts skills up to `breakPriority`.
	virtual void UpdateStats(float shieldCooldown, int shieldStrength, bool shouldBeReflected, int breakPriority,
		std::shared_ptr<const DamageObject> reflectionDamage) = 0;

	// Whether the shield has blocked the hit. If it reflects the hit, the attacker has been struck when this returns.
	virtual bool TryAbsorbHits(IUnit& unit, const DamageObject& receivedDamage) = 0;
};

} // namespace rooftop
