/*
 * Sets the release velocity first, then holds the falling attribute for as long as the animation's
 * trigger says it lasts.
 */
#include "game/skills/swings/ReleaseSwingState.h"

#include "engine/flow/Waits.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/swings/WebSwingingSkillModel.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

Flow<> ReleaseSwingState::Play()
{
	Unit().Body().SetVelocity(_swing.GetReleaseVelocity(_angle, _velocity));
	const WebSwingCompleteConfig* release = _swing.GetCompleteConfig(_angle);
	// The velocity is already set, so he flies off even if no animation fits the angle.
	if (!release)
		co_return;
	_falling.Apply(Unit(), UnitAttribute::PlayingWebJumpAnimation);
	co_await Seconds(Unit().Animator().SetTrigger(release->ReleaseAnimation));
	_falling.TakeBack();
}

} // namespace rooftop
