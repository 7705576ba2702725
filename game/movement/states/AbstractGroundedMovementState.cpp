/*
 * Gives the states on the ground their shared steps: camera, velocity and the animator's picture
 * of the movement. The camera follows attribute changes through a subscription that the state
 * holds until it lets go. The other methods work on the unit for the current frame and keep
 * nothing in the state.
 */
#include "game/movement/states/AbstractGroundedMovementState.h"

#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/MovementStats.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitMotion.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

void AbstractGroundedMovementState::FollowBattleWithCamera()
{
	_attributes = Attributes().OnAttributesChanged().Subscribe([this] {
		if (Unit.IsActive()) // or he talks, and the talk has a camera of its own
			UpdateCamera();
	});
	// The subscription tells of changes alone, so the first choice is made here.
	UpdateCamera();
}

void AbstractGroundedMovementState::AlignBody() const
{
	Animator().SetAnimatorBool(UnitAnimatorUtility::IsGrounded, State().IsOnGround());
	ResetSkinLookDirection(Unit);
}

void AbstractGroundedMovementState::ApplyVelocity(const Vector3& velocity) const
{
	// ApplyVelocity is given just the time, so the velocity has to be set before it.
	Body().SetVelocity(velocity);
	Body().ApplyVelocity(FrameTime());
}

void AbstractGroundedMovementState::SetAnimatorRunState(float speed) const
{
	Animator().SetAnimatorBool(UnitAnimatorUtility::IsRun, std::abs(speed) >= Settings().Stats.RunSpeed);
}

void AbstractGroundedMovementState::SetAnimatorMoveDirection(
	Vector2 lookDirection, const Vector3& velocity, float scale) const
{
	const float angle = Angle(lookDirection, Vector2Utility::ToHorizontalVector2(velocity));
	const bool isAhead = angle <= 90;
	const bool isRight = angle > 0 && lookDirection.y * velocity.x - lookDirection.x * velocity.z >= 0;
	// Past 90 degrees the angle counts anew from 0. Looking along (0, 1) and moving to x 1, z -1
	// gives 135 degrees, so the side is sin 45 = 0.71 and the target (0.71, -1), normalized (0.58,
	// -0.82).
	const float side = Sin((isAhead ? angle : std::fmod(angle, 90.0f)) * RadiansPerDegree);
	const Vector2 target = Vector2{isRight ? side : -side, isAhead ? 1.0f : -1.0f}.Normalized();
	// The stored direction was multiplied by a scale, so its length is taken out before blending.
	const Vector2 current = Animator().MovementDirection().Normalized();
	const float part = FrameTime() * Settings().Stats.RotateAcceleration;
	Animator().SetMovementDirection(Lerp(current, target, part) * scale);
}

void AbstractGroundedMovementState::ForgetWay() const
{
	State().SetMoveDirection(Vector2::Zero);
	State().SetLookDirection(Vector2::Zero);
	ResetLocomotion();
}

} // namespace rooftop
