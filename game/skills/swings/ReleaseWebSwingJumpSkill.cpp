/*
 * Plays the release of a swing with no swing before it: angle and speed come from this skill's own
 * model, while curves and animations come from the swinging skill's model.
 */
#include "game/skills/swings/ReleaseWebSwingJumpSkill.h"

#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/skills/swings/ReleaseSwingState.h"
#include "game/skills/swings/WebSwingingSkillModel.h"
#include "game/units/IUnit.h"
#include "game/units/UnitMotion.h"

namespace rooftop {

DESCRIBE_DERIVED(ReleaseWebSwingJumpSkillModel, ActiveSkillModel, WebSwingingSkill, Angle, Velocity)
MAKES(ReleaseWebSwingJumpSkillModel, ReleaseWebSwingJumpSkill)

Flow<> ReleaseWebSwingJumpSkill::SkillSequence()
{
	ResetSkinLookDirection(Unit());
	// Takes the place of the velocity that a real swing would have left.
	const Vector3 velocity = Unit().Body().Forward() * _model.Velocity;
	co_await Play<ReleaseSwingState>(*_model.WebSwingingSkill, _model.Angle, velocity);
}

} // namespace rooftop
