#pragma once

#include "base/maths/Curve.h"
#include "game/combat/DamageObject.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

// A leap to somebody, and the strike on arrival.
struct JumpData
{
	AnimatorTriggerInfo JumpPrepareTrigger;
	AnimatorTriggerInfo JumpTrigger;
	AnimatorTriggerInfo JumpDamageTrigger;
	float DamageAnimationTimeScale = 0.9f; // how much of the strike's animation is waited for
	DamageObject StrikeDamage;

	// Over the time of the leap, from 0 to 1: how much of the way is done, and how high it is.
	Curve JumpAceleration = Curve::Steady();
	Curve JumpCurve;

	// The top of the leap: this height, times the curve's value for the distance.
	float JumpHeight = 0;
	Curve JumpMaxHeightFunction = {{0, 1}};

	DESCRIBED(JumpData)
};

} // namespace rooftop
