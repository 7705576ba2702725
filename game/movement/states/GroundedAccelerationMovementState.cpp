/*
 * Moves a sprinting unit over the ground along the body's own forward direction, so the stick
 * steers by turning the body. Move first eases the current speed and hands the animator a pace
 * made from it, then reads the animator's pace back to build the velocity, and last turns the
 * body. Enter has to come before the first Move, because it sets the top speed and the entry speed
 * that the acceleration depends on.
 */
#include "game/movement/states/GroundedAccelerationMovementState.h"

#include "game/camera/ICameraManager.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/MovementStats.h"
#include "game/movement/states/GroundedMovementState.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitMotion.h"
#include "studio/maths/Vector2Utility.h"

#include <limits>

namespace rooftop {

DESCRIBE(GroundedAccelerationMovementSettings, MaxSpeed, AccelerationTime, FastAccelerationTime, DeccelerationTime,
	AngularSpeedSlowdown, AngularSpeedSlowdownCurve)
DESCRIBE_INTERFACE(GroundedAccelerationMovementState)

GroundedAccelerationMovementState::GroundedAccelerationMovementState(IUnit& unit,
	std::shared_ptr<const GroundedMovementSettings> movementSettings,
	std::shared_ptr<const GroundedAccelerationMovementSettings> acceleratedSettings, ICameraManager& cameraManager)
	: AbstractGroundedMovementState(unit, cameraManager), _movementSettings(std::move(movementSettings)),
	  _acceleratedSettings(std::move(acceleratedSettings))
{
}

void GroundedAccelerationMovementState::Enter()
{
	AlignBody();
	// The scale is read once here, so a change of SpeedScale during the sprint has no effect until
	// the next Enter.
	_maxSpeed = _acceleratedSettings->MaxSpeed * Unit.Movement().SpeedScale();
	_currentSpeed = _entrySpeed = std::min(Body().HorizontalVelocity().Length(), _maxSpeed);
	FollowBattleWithCamera();
}

void GroundedAccelerationMovementState::UpdateCamera()
{
	CameraManager.SetCamera(State().InBattle().Value() ? CameraType::Battle : CameraType::GroundedAccelerated);
}

void GroundedAccelerationMovementState::Move(Vector2 moveDirection, Vector2 lookDirection, float)
{
	AlignBody();
	UpdateCurrentSpeed(moveDirection, lookDirection);
	const float pace = Animator().MovementSpeed();
	// The pace multiplies the speed once more: a speed of 10 at a pace of 1.5 drives the body at
	// 15. Taking off the up vector adds a steady downward speed.
	const Vector3 velocity = Body().Forward() * (pace * _currentSpeed) - Vector3::Up;
	ApplyVelocity(velocity);

	if (TryStartWallRunning(_movementSettings->WallRunningMaxAngle, false, _movementSettings->WallRunningStartDelay))
	{
		Attributes().TryApply(UnitAttribute::BeginWallRunningFromGround);
		return;
	}
	// Without a stick or speed the body isn't turned, and the animator is told to look where the
	// body already points.
	if (Vector2Utility::IsZero(moveDirection) || _currentSpeed == 0)
		lookDirection = Vector2Utility::ToHorizontalVector2(Body().Forward());
	else
	{
		Attributes().TryApply(UnitAttribute::Moving);
		SetAnimatorRunState(_currentSpeed);
		TurnBodyTo(Vector2Utility::ToVector3(lookDirection), GetTurnSpeed());
	}
	SetAnimatorMoveDirection(lookDirection, velocity, pace);
}

void GroundedAccelerationMovementState::UpdateCurrentSpeed(Vector2 moveDirection, Vector2 lookDirection)
{
	const bool isSteered = !Vector2Utility::IsZero(moveDirection);
	const float target = isSteered ? _maxSpeed : 0;
	_currentSpeed = MoveTowards(_currentSpeed, target, GetAcceleration(target) * FrameTime());

	// To the animator, a pace up to 1 is a run, and up to 2 a sprint.
	IUnitAnimator& animator = Animator();
	const float runSpeed = Unit.Movement().RunSpeed();
	// With a run speed of 6 and a top speed of 10, a speed of 3 gives 0.5 and a speed of 8 gives
	// 1.5.
	const float pace = _currentSpeed > runSpeed ? 1 + SprintShare() : Clamp01(ShareOf(_currentSpeed, runSpeed));
	if (pace > 0 || animator.MovementSpeed() > 0)
		animator.SetMovementSpeed(pace);

	if (isSteered && !Vector2Utility::IsZero(lookDirection) && _currentSpeed > 0)
		return;
	if (isSteered || !Vector2Utility::IsZero(animator.MovementDirection()))
		animator.SetMovementDirection({0, pace});
	Attributes().TryRemove(UnitAttribute::Moving);
}

// Where the speed is between a run (0) and the full speed (1).
float GroundedAccelerationMovementState::SprintShare() const
{
	const float runSpeed = Unit.Movement().RunSpeed();
	return Clamp01(ShareOf(_currentSpeed - runSpeed, _maxSpeed - runSpeed));
}

// Metres a second, each second. Without a time, the speed is reached at once.
static float AccelerationBy(float speed, float time)
{
	return time > 0 ? std::max(speed, 0.0f) / time : std::numeric_limits<float>::max();
}

// The times refer to MaxSpeed without SpeedScale: a MaxSpeed of 12 and a DeccelerationTime of 2
// take off 6 metres a second each second.
float GroundedAccelerationMovementState::GetAcceleration(float target) const
{
	const GroundedAccelerationMovementSettings& settings = *_acceleratedSettings;
	const float runSpeed = Unit.Movement().RunSpeed();
	if (target < _currentSpeed)
		return AccelerationBy(settings.MaxSpeed, settings.DeccelerationTime);
	if (target > _currentSpeed && _currentSpeed < runSpeed)
		return Settings().Stats.MovementSpeedAcceleration;
	// A unit that entered at 11 and dropped to 9 gains speed by FastAccelerationTime until it has
	// 11 again, then by AccelerationTime.
	const bool regains = target > _currentSpeed && _currentSpeed < _entrySpeed;
	return AccelerationBy(settings.MaxSpeed - runSpeed, regains ? settings.FastAccelerationTime : settings.AccelerationTime);
}

float GroundedAccelerationMovementState::GetTurnSpeed() const
{
	const float slowdown =
		_acceleratedSettings->AngularSpeedSlowdown * _acceleratedSettings->AngularSpeedSlowdownCurve.Evaluate(SprintShare());
	// A slowdown of 3 divides the turn by 4. The lower bound of 1 keeps a negative curve value
	// from speeding up the turn or dividing by zero.
	return Settings().Stats.RotateAcceleration / std::max(slowdown + 1, 1.0f) * FrameTime();
}

void GroundedAccelerationMovementState::Exit()
{
	LeaveCamera();
	// The vertical part is dropped, while the horizontal speed is passed on in full.
	Body().SetVelocity(Body().HorizontalVelocity());
	ResetWalkingSurface();
	ResetSkinLookDirection(Unit);
	Attributes().TryRemove(UnitAttribute::MovingToWall);
	Attributes().TryRemove(UnitAttribute::Moving);
	ForgetWay();
}

} // namespace rooftop
