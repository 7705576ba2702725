/*
 * Turns two events of a finisher's clip into effects: one strikes through the derived class, the
 * other shakes camera and controller.
 */
#include "game/skills/finishers/GroundShakingSkill.h"

#include "game/camera/ICameraManager.h"
#include "game/units/UnitAnimatorUtility.h"

namespace rooftop {

void GroundShakingSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == AnimatorEventsConfig::CheckForHit)
		StrikeAround();
	else if (event == AnimatorEventsConfig::ShakeCam)
	{
		_cameras.Shake(_shake);
		PlayHaptic(_felt);
	}
}

} // namespace rooftop
