#include "game/skills/finishers/GroundShakingSkill.h"

#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitAnimatorUtility.h"

namespace rooftop {

void GroundShakingSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == AnimatorEventsConfig::CheckForHit)
		StrikeAround();
	else if (event == AnimatorEventsConfig::ShakeCam)
	{
		Unit().Animator().CamShake(_shake);
		PlayHaptic(_felt);
	}
}

} // namespace rooftop
