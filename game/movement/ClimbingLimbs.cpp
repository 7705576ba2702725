/*
 * Turns events of the climbing animation into IK changes: an attach event draws a limb to the
 * wall, a free event fades its weight to 0.
 */
#include "game/movement/ClimbingLimbs.h"

#include "game/movement/IObstaclesDetector.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitIK.h"

namespace rooftop {

DESCRIBE(LimbEvent, Goal, Event)
DESCRIBE(ClimbingLimbs, AttachEvents, FreeEvents, AttachDuration, FreeDuration, IkPower)

void ClimbingLimbs::Handle(const IUnit& unit, std::string_view animationEvent) const
{
	for (const LimbEvent& attach : AttachEvents)
		if (attach.Event == animationEvent)
			Attach(unit, attach.Goal, AttachDuration);
	for (const LimbEvent& free : FreeEvents)
		if (IUnitIK* ik = free.Event == animationEvent ? unit.Animator().IK() : nullptr)
			ik->GetPosition(free.Goal).Weight.Set(0, FreeDuration);
}

void ClimbingLimbs::Attach(const IUnit& unit, IkGoal limb, float duration) const
{
	// A unit without IK is left as it is.
	if (IUnitIK* ik = unit.Animator().IK())
	{
		// Only the weight takes the duration; the position on the wall is set at once, so the limb
		// blends towards a fixed place.
		ik->GetPosition(limb).Weight.Set(IkPower, duration);
		ik->GetPosition(limb).Position = unit.Detector().ClimbBonePosition(limb);
	}
}

} // namespace rooftop
