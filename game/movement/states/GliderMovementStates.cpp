/*
 * Flies a unit with a glider or a parachute. A common base switches the camera, the attribute and
 * the visible equipment on entry and back on exit, and ends each frame by showing the flight and
 * looking for a wall to run on. The glider adds up forces from its velocity and rotation, then
 * turns to where it flies. The parachute has no forces: it picks a target velocity from stick,
 * camera and button, and approaches it at a limited rate.
 */
#include "game/movement/states/GliderMovementStates.h"

#include "engine/cameras/Camera.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/core/GameTime.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/InputStates.h"
#include "game/skills/SkillModel.h"
#include "game/units/AvatarMeshElement.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IWingsSuit.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSettings.h"
#include "game/units/UnitSkin.h"
#include "studio/maths/Vector2Utility.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(GliderMoveStateSettings, MaxSpeed, AirDensity, ShapeDragMinCoefficient, ShapeDragMaxCoefficient,
	TurnSpeed, UpVectorTurnSpeed, UpVectorResetSpeed, WingsLift, BasePullForce, DownPullForce, InputPullForce, GravityScale,
	MaxXRotation, MaxZRotation, YAxisTurnFactor)
DESCRIBE(ParachuteMovementSettings, LiftForceSkillModel, LiftSpeed, FallSpeed, FallFastSpeed, DotToMoveForward,
	MinForwardSpeed, DefaultForwardSpeed, DefaultBackwardSpeed, VelocityChangeSpeed, TargetRoll, RollSpeed, TurnSpeed)
DESCRIBE_INTERFACE(GliderMovementState)
DESCRIBE_INTERFACE(ParachuteMovementState)

// --- What the glider and the parachute have in common

void AbstractGliderMovementState::Enter()
{
	Attributes().TryApply(UnitAttribute::GlidingInAir);
	Animator().SetAnimatorBool(UnitAnimatorUtility::IsGrounded, false);
	_cameraManager.SetCamera(CameraType::Gliding);
	Unit.Skin().SetElementEnabled(AvatarMeshElement::Glider, true);
	Unit.Skin().SetElementEnabled(AvatarMeshElement::Shield, false);
}

void AbstractGliderMovementState::Exit()
{
	_cameraManager.SetCamera(CameraType::Game);
	// The flight turns the transform itself, so the body takes over that direction before the next
	// state uses it.
	Body().SetForward(Body().Transform().Forward());
	Attributes().TryRemove(UnitAttribute::GlidingInAir);
	Unit.Skin().SetElementEnabled(AvatarMeshElement::Glider, false);
	// Shown in any case, even if the shield was hidden before the flight.
	Unit.Skin().SetElementEnabled(AvatarMeshElement::Shield, true);
}

void AbstractGliderMovementState::Show(const Vector3& way)
{
	// The animator gets the square of the speed: 9 for 3 metres a second.
	Animator().SetMovementSpeed(Body().Velocity().SquaredLength());
	if (IWingsSuit* wings = Unit.Skin().Find<IWingsSuit>())
		wings->SetTilt(way);
	TryStartWallRunning(90, true, 0);
}

// --- The glider

void GliderMovementState::Move(Vector2, Vector2, float)
{
	const SceneObject& body = Body().Transform();
	const Vector2 stick = State().PureStickDirection();
	// `ahead` isn't normalized. It is the level part of the forward direction, so it shrinks as
	// the glider points up or down: at 60 degrees it is 0.5 long, and the pull of the stick halves
	// with it.
	const Vector3 ahead = Vector2Utility::SetYAxis(body.Forward(), 0);
	Vector3 input = Vector3::Up * stick.y + Cross(Vector3::Up, ahead.Normalized()) * stick.x;
	// Weight counts by how upright the glider is: banked by 60 degrees, it feels half.
	const float weight =
		Unit.Settings().DefaultGravityAcceleration * _settings->GravityScale * Dot(body.Up(), Vector3::Up);
	Vector3 force = GetDrag() - Vector3::Up * weight + body.Forward() * _settings->BasePullForce
		+ ahead * (std::max(input.y, 0.0f) * _settings->InputPullForce);
	// Pulling down gives up the lift, which makes the glider dive.
	if (input.y >= 0)
		force += GetLift();
	// Gets the stick before DownPullForce scales it, because the lean depends on the angle of the
	// stick. The forces above still use the rotation of the last frame.
	UpdateTilt(input);
	if (input.y < 0)
		input.y *= _settings->DownPullForce;

	Vector3 velocity = Body().Velocity() + (force + input) * FrameTime();
	// ClampLength only shortens, so it can't bring the fall back above the limit set here.
	velocity.y = std::max(velocity.y, -Body().CalculatedMaxFallSpeed());
	Body().SetVelocity(ClampLength(velocity, _settings->MaxSpeed));
	Body().ApplyGravity(FrameTime());
	Body().ApplyVelocity(FrameTime());
	Show(body.Forward());
}

Vector3 GliderMovementState::GetDrag() const
{
	const Vector3 air = -Body().Velocity(), direction = air.Normalized();
	// 0 if the air flows across the up direction, as in level flight, and 1 if it flows along it.
	// The first gives the largest coefficient, the second the smallest. Rounding could lift the
	// length slightly above 1.
	const float along = std::min(Project(direction, Body().Transform().Up()).Length(), 1.0f);
	const float shape = Mix(_settings->ShapeDragMaxCoefficient, _settings->ShapeDragMinCoefficient, along);
	// Grows with the square of the speed: at 10 metres a second, with a density of 1 and a
	// coefficient of 0.2, the drag is 10.
	return direction * (air.SquaredLength() * _settings->AirDensity * shape / 2);
}

Vector3 GliderMovementState::GetLift() const
{
	const Vector3 up = Body().Transform().Up();
	// Only air that flows across the up direction carries the glider. Sinking straight along it
	// gives no lift.
	const Vector3 flow = ProjectOnPlane(-Body().Velocity(), up);
	return up * (flow.SquaredLength() * _settings->WingsLift * _settings->AirDensity / 2);
}

// The glider leans a little to where the stick pulls it, and looks where it flies.
void GliderMovementState::UpdateTilt(const Vector3& stick)
{
	TiltUpVector(stick);
	// Without velocity there is no direction to look in, so the rotation stays, while `_up` has
	// still moved on.
	if (Body().Velocity() != Vector3::Zero)
		Body().Transform().SetRotation(Quaternion::Look(Body().Velocity().Normalized(), _up));
}

const Vector3& GliderMovementState::TiltUpVector(const Vector3& stick)
{
	constexpr float Straight = 0.1f;
	const SceneObject& body = Body().Transform();
	Vector3 target = Vector3::Up;
	if (stick != Vector3::Zero)
	{
		const float side = Dot(stick, body.Right());
		// The limit is compared with the square, so a side of 0.3 (0.09) still counts as straight
		// and 0.4 (0.16) doesn't. The lean then goes to the opposite sign of the side.
		const float bank = side * side <= Straight ? 0 : std::copysign(Angle(stick, body.Forward()), -side);
		// With a bank of 0 the target is the body's present up direction, so a stick held straight
		// keeps the lean. Only a stick at rest brings the glider upright.
		target = (Quaternion::FromAxis(body.Forward(), bank / DegreesPerRadian) * body.Up()).Normalized();
	}
	const float speed = stick == Vector3::Zero ? _settings->UpVectorResetSpeed : _settings->UpVectorTurnSpeed;
	// The result refers to `_up` itself and changes with the next call.
	return _up = MoveTowards(_up, target, speed * FrameTime());
}

float GliderMovementState::GetForwardTiltAngle() const
{
	const SceneObject& body = Body().Transform();
	return SignedAngle(Vector2Utility::SetYAxis(body.Forward(), 0), body.Forward(), body.Right());
}

void GliderMovementState::ApplyDefaultTilt() const
{
	if (Body().Velocity() != Vector3::Zero)
		TurnBodyTo(Body().Velocity().Normalized(), _settings->TurnSpeed * FrameTime());
}

void GliderMovementState::ApplyTilt(Vector2 moveDirection) const
{
	SceneObject& body = Body().Transform();
	const Vector3 angles = body.LocalRotation().ToEuler();
	const Vector2 turn = moveDirection * (_settings->TurnSpeed * FrameTime());
	Quaternion tilt = Quaternion::Identity;
	// Euler angles run from 0 to 360 here, so a lean the other way is near 360. With a limit of
	// 30, 20 and 350 may turn on, but 40 and 320 may not.
	if (CanTurn(_settings->MaxXRotation, angles.x))
		tilt = Quaternion::FromAxis(Vector3::Right, -turn.y);
	if (CanTurn(_settings->MaxZRotation, angles.z))
		tilt = tilt * Quaternion::FromAxis(Vector3::Forward, -turn.x);
	body.SetRotation(body.Rotation() * tilt * Quaternion::FromAxis(Vector3::Up, turn.x * _settings->YAxisTurnFactor));
}

void GliderMovementState::ClampRotationAngles() const
{
	SceneObject& body = Body().Transform();
	// Angles above 180 are made negative first: 350 becomes -10 and stays within a limit of 30,
	// where it would otherwise be cut to 30.
	const auto clamp = [](float angle, float limit) { return std::clamp(angle > 180 ? angle - 360 : angle, -limit, limit); };
	const Vector3 angles = body.Rotation().ToEuler();
	body.SetRotation(Quaternion::FromEuler(
		{clamp(angles.x, _settings->MaxXRotation), angles.y, clamp(angles.z, _settings->MaxZRotation)}));
}

// --- The parachute

void ParachuteMovementState::Enter()
{
	AbstractGliderMovementState::Enter();
	// A button held at the end of the last flight must not lift this one.
	_isLift = false;
	if (_settings->LiftForceSkillModel)
		_liftButton = _inputs.States().GetActionState(_settings->LiftForceSkillModel->SkillFamily).OnSetState.Subscribe(
			[this](std::string_view, ButtonState state, float) {
				// Any state other than these two ends the lift. Without a skill in the settings
				// nothing sets the flag, and the parachute never lifts.
				_isLift = state == ButtonState::Press || state == ButtonState::Hold;
			});
}

void ParachuteMovementState::Exit()
{
	// Ends the subscription, whose handler writes to this state, before the flight is taken down.
	_liftButton = {};
	AbstractGliderMovementState::Exit();
}

void ParachuteMovementState::Move(Vector2, Vector2, float)
{
	const Camera* camera = _cameraManager.MainCamera();
	const Vector3 look = camera ? camera->Object().Forward() : Body().Forward();
	const Vector3 stick = Vector2Utility::ToVector3(State().StickDirection());
	// With a DotToMoveForward of 0.5 and a level look, a full stick 45 degrees aside (0.71) leads
	// ahead, and one at 90 degrees (0) doesn't.
	const bool isAhead = Dot(stick, look) > _settings->DotToMoveForward;
	// A stick at rest has a dot of 0, which passes a negative limit, so it is checked for zero as
	// well. In all other cases the parachute turns to where the camera looks.
	const Vector3 way = Vector2Utility::SetYAxis(isAhead && stick != Vector3::Zero ? stick : look, 0).Normalized();
	TurnBodyTo(way, _settings->TurnSpeed * FrameTime());
	LeanInto(way, 0.1f, _settings->TargetRoll, _settings->RollSpeed * FrameTime());
	// Comes after the turn, because the target velocity follows the body's forward direction. At
	// 10 metres a second, each second, a frame of 0.02 seconds changes the velocity by 0.2 at
	// most.
	Body().SetVelocity(
		MoveTowards(Body().Velocity(), GetTargetVelocity(isAhead), _settings->VelocityChangeSpeed * FrameTime()));
	Body().ApplyVelocity(FrameTime());
	Show(Body().Velocity());
}

Vector3 ParachuteMovementState::GetTargetVelocity(bool isAhead) const
{
	// The settings hold falling speeds as positive numbers, hence the minus. The lift button only
	// works while the stick leads ahead; otherwise the fast fall wins.
	const float rise = !isAhead ? -_settings->FallFastSpeed : _isLift ? _settings->LiftSpeed : -_settings->FallSpeed;
	const Vector3 up = Vector3::Up * rise, ahead = Body().Transform().Forward();
	if (Vector2Utility::IsZero(State().StickDirection()))
		return up + Vector2Utility::SetYAxis(ahead, 0) * _settings->MinForwardSpeed;
	// Both speeds multiply the forward direction, so DefaultBackwardSpeed has to be below 0 to
	// move the parachute back.
	return up + ahead * (isAhead ? _settings->DefaultForwardSpeed : _settings->DefaultBackwardSpeed);
}

} // namespace rooftop
