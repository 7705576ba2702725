#pragma once

#include "base/records/Describe.h"
#include "engine/animation/InverseKinematics.h"
#include "game/units/AnimatorEventName.h"

#include <string>
#include <string_view>

namespace rooftop {

class IUnit;

// A hand or foot, and what its clip tells when it is time.
struct LimbEvent
{
	IkGoal Goal = IkGoal::LeftFoot;
	AnimatorEventName Event;

	DESCRIBED(LimbEvent)
};

// How whoever climbs holds on to the wall. Durations are seconds.
struct ClimbingLimbs
{
	List<LimbEvent> AttachEvents = Empty;
	List<LimbEvent> FreeEvents = Empty;
	float AttachDuration = 0;
	float FreeDuration = 0;
	float IkPower = 0.4f; // how much the wall counts against the clip

	void Handle(const IUnit& unit, std::string_view animationEvent) const;
	void Attach(const IUnit& unit, IkGoal limb, float duration) const; // where it is now

	DESCRIBED(ClimbingLimbs)
};

} // namespace rooftop
