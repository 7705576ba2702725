#pragma once

#include "base/maths/Vector2.h"
#include "game/combat/DamageObject.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

// Hits that follow each other, with their animations.
struct ComboModel
{
	Vector2 OptimalUsageDistance; // the distances, from and to, at which enemies use it
	List<DamageObject> Attacks = Empty;

	// One animation for all hits, instead of one for each.
	bool UseSingleAnimation = false;
	AnimatorTriggerInfo SingleAnimation;

	List<UnitAttribute> FinalAttackBlockerAttributes = Empty; // if the unit has any of these, a dead target gets no last blow

	float Damage() const; // the sum of all hits

	// Which attack throws down whoever has died of this one: the next that knocks down, or else the last.
	int FinalAttackAfter(int attack) const;

	// Throws if there are fewer attacks than a skill needs.
	void CheckHasAttacks(int count) const;

	DESCRIBED(ComboModel)
};

} // namespace rooftop
