#pragma once

#include "base/records/Describe.h"
#include "engine/animation/InverseKinematics.h"
#include "game/units/AnimatorEventName.h"

#include <string>
#include <string_view>

namespace rooftop {

class IUnit;

// An event of the climbing animation, and the hand or foot that it attaches or frees.
struct LimbEvent
{
	IkGoal Goal = IkGoal::LeftFoot;
	AnimatorEventName Event;

	DESCRIBED(LimbEvent)
};

// How the hands and feet of a climbing unit hold on to the wall. Durations are seconds.
struct ClimbingLimbs
{
	List<LimbEvent> AttachEvents = Empty;
	List<LimbEvent> FreeEvents = Empty;
	float AttachDuration = 0;
	float FreeDuration = 0;
	float IkPower = 0.4f; // 0: a limb only follows the animation, 1: it stays on the wall

	void Handle(const IUnit& unit, std::string_view animationEvent) const;
	void Attach(const IUnit& unit, IkGoal limb, float duration) const; // holds the limb to the wall

	DESCRIBED(ClimbingLimbs)
};

} // namespace rooftop
