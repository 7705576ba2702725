/*
 * This variant of the jump turns the hero to the stick before he takes off, keeps his speed ahead
 * within limits and scales both parts of the velocity for a jump from the air. Hanging on a wall
 * counts as a foothold: he keeps his direction, the wall animations and the unscaled speed.
 */
#include "game/skills/traversal/RuvedJumpSkill.h"

#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitState.h"
#include "studio/maths/Vector2Utility.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(RuvedJumpSkillModel, AbstractJumpSkillModel, AirJump, AirJumpHeightMultiplier,
	AirJumpHorizontalMultiplier, MinimalSpeedForJump, MaxSpeedForJump, ResetTriggerName)
MAKES(RuvedJumpSkillModel, RuvedJumpSkill)

void RuvedJumpSkill::OnUse(ButtonState button)
{
	if (!_model.ResetTriggerName.empty())
		Unit().Animator().ResetTrigger(_model.ResetTriggerName);
	VaruJumpSkill::OnUse(button);
}

const JumpAnimationData& RuvedJumpSkill::ChooseAnimations(bool isGrounded) const
{
	return isGrounded || IsWallHanging() ? VaruJumpSkill::ChooseAnimations(isGrounded) : _model.AirJump;
}

Vector2 RuvedJumpSkill::Stick() const { return Unit().State().StickDirection(); }

Vector3 RuvedJumpSkill::TakeOffVelocity()
{
	IUnitBody& body = Unit().Body();
	if (!IsWallHanging())
		body.SetForward(Vector2Utility::ToVector3(Stick()));
	// With limits of 3 and 8, a momentum of 0 gives 3, 5 stays 5 and 12 gives 8.
	const float speed = std::max(std::min(Momentum().Length(), _model.MaxSpeedForJump), _model.MinimalSpeedForJump);
	const Vector3 ahead = body.Forward() * speed, up = Vector3::Up * TakeOffSpeed();
	return Unit().State().IsOnGround() || IsWallHanging()
		? ahead + up
		: ahead * _model.AirJumpHorizontalMultiplier + up * _model.AirJumpHeightMultiplier;
}

} // namespace rooftop
