#pragma once

#include "base/maths/Curve.h"
#include "base/maths/Vector2.h"
#include "game/combat/DamageObject.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

// A dash to somebody, and what it ends in.
struct DashConfig
{
	bool PlayPrepare = false;
	AnimatorTriggerInfo PrepareAnimation;

	AnimatorTriggerInfo JumpAnimation;
	Curve JumpCurve = Curve::Steady(); // how much of the way is done, over the time of the dash
	float DashDuration = 1;            // 1 is the length of the animation
	float JumpToTargetOffset = 0;      // metres between the two bodies in the end
	Vector2 JumpToTargetOffsetVector;  // x: the same, where 1 is both radii; y shortens the way up or down

	bool PlayDamageAnimation = true;
	AnimatorTriggerInfo DamageAnimation;
	DamageObject Damage;

	DESCRIBED(DashConfig)
};

} // namespace rooftop
