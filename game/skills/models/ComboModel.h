#pragma once

#include "base/maths/Vector2.h"
#include "game/combat/DamageObject.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

// Hits that follow each other.
struct ComboModel
{
	Vector2 OptimalUsageDistance; // from and to
	List<DamageObject> Attacks = Empty;

	// One animation for all of them, instead of one for each.
	bool UseSingleAnimation = false;
	AnimatorTriggerInfo SingleAnimation;

	List<UnitAttribute> FinalAttackBlockerAttributes = Empty; // with any of them there is no last blow to a dead one

	float Damage() const; // of all hits

	// For skills that strike without a combo of their own.
	void CheckHasAttacks(int count) const;

	DESCRIBED(ComboModel)
};

} // namespace rooftop
