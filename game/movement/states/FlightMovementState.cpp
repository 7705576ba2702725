/*
 * Glides a unit through the air and then lands it. Each move takes the pitch, works out the next
 * velocity and the next direction from the state of the body so far, turns and leans the body, and
 * only then sets and applies the velocity. The body's facing steers the velocity, so the stick
 * acts on the flight by way of the turn. Attributes link this to the other states: touching the
 * ground adds Landing, and the landing keeps that attribute until its animation has run out.
 */
#include "game/movement/states/FlightMovementState.h"

#include "base/events/SignalBus.h"
#include "engine/cameras/Camera.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IRotationInput.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/combat/ICombatManager.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/MovementStats.h"
#include "game/signals/PlayerSignals.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IWingsSuit.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitMotion.h"
#include "game/units/UnitSignals.h"
#include "game/units/UnitSkin.h"
#include "studio/maths/CameraUtility.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

DESCRIBE(FlightMovementSettings, LiftForceSkillModel, InvertPullControl, RollTrailEffectChangeSpeed, TargetRoll, RollSpeed,
	TurnSpeed, Acceleration, MaxSpeed, GravityByAngle, GravityByHorizontalVelocity, DownForce, DownForceByAngle,
	VerticalDirectionBySpeed, InputPowerBySpeed, AngleOfAttackByInput, AnimationBySpeed, AnimationTiltByAngle,
	AnimationChangeSpeed, XAxisProgress, HorizontalAnglesRange, HorizontalVelocityScale, DurationToStartClampVelocity,
	VelocityNormalizeSpeed, MinimalHorizontalSpeedOnStart)
DESCRIBE(FlightLandingMovementStateSettings, SkillsToResetCooldown, Landing, SpeedDecrease)
DESCRIBE_INTERFACE(FlightMovementState)
DESCRIBE_INTERFACE(FlightLandingMovementState)

static const std::array InFlight = {UnitAttribute::GlidingInAir, UnitAttribute::FloatInAir};
// Besides the two attributes of the flight, the landing also cancels a wall run that is about to
// begin.
static const std::array EndedByFlightLanding = {
	UnitAttribute::GlidingInAir, UnitAttribute::FloatInAir, UnitAttribute::BeginWallRunning};

// Shortens a velocity that is too long and keeps its direction; a shorter one comes back
// unchanged.
static Vector3 AtMost(const Vector3& velocity, float speed)
{
	return velocity.Length() > speed ? velocity.Normalized() * speed : velocity;
}

// --- Beginning and end of a flight

void FlightMovementState::Enter()
{
	// The horizontal speed decides, but the whole speed is kept. With a minimum of 10, a unit at 4
	// ahead and 30 down starts at 10; one at 12 ahead and 16 down starts at 20. Either way all of
	// it then goes where the body faces.
	const float speed = Body().HorizontalVelocity().Length() < _settings->MinimalHorizontalSpeedOnStart
		? _settings->MinimalHorizontalSpeedOnStart
		: Body().Velocity().Length();
	Body().SetVelocity(Body().Transform().Forward() * speed);
	Animator().SetAnimatorBool(UnitAnimatorUtility::IsGrounded, false);
	// Has to be asked before InFlight is applied below, which adds GlidingInAir itself. A unit
	// that already glides doesn't show its wings again.
	if (!Attributes().Has(UnitAttribute::GlidingInAir))
		Animator().ToggleTrigger("ShowWings");
	Attributes().TryApply(InFlight);
	_changes.PassThroughDecor();
	_cameraManager.SetCamera(CameraType::Gliding);
	// Only notes the velocity; the next Move puts it back, together with the gliding camera.
	_disabled = Unit.Events().Subscribe<PlayerDisableSignal>([this] { _keptVelocity = Body().Velocity(); });
}

void FlightMovementState::Exit()
{
	// Animate feeds the squared speed into this value, so it has to return to 1 for the states
	// that follow.
	Animator().SetMovementSpeed(1);
	Attributes().TryRemove(InFlight);
	_changes.TakeBack();
	// Drops the climb or fall and keeps the speed over the ground.
	Body().SetVelocity(Body().HorizontalVelocity());
	_disabled = {};
	// A velocity noted in this flight must not come back at the start of the next one.
	_keptVelocity.reset();
}

// --- In each frame

void FlightMovementState::Move(Vector2, Vector2, float)
{
	const float step = FrameTime();
	const float pitch = Pitch();
	// A single frame outside the range starts the count again from 0.
	_levelTime = Vector2Utility::IsBetween(_settings->HorizontalAnglesRange, pitch) ? _levelTime + step : 0;
	if (_keptVelocity)
	{
		Body().SetVelocity(*_keptVelocity);
		_keptVelocity.reset();
		_cameraManager.SetCamera(CameraType::Gliding);
	}

	const float horizontalSpeed = Body().HorizontalVelocity().Length();
	// Velocity and direction both read the body's present velocity, so they are worked out before
	// it is replaced. The velocity follows the facing from before this frame's turn.
	const Vector3 velocity = NextVelocity(pitch, horizontalSpeed);
	const Vector3 direction = NextDirection(WantedDirection(), horizontalSpeed);
	TurnBodyTo(direction, _settings->TurnSpeed * step);
	const float bank = LeanInto(direction, 0.04f, _settings->TargetRoll, _settings->RollSpeed * step);
	ShowTrails(bank);

	Body().SetVelocity(velocity);
	Body().ApplyVelocity(step);
	// Moves the body directly, so this sinking neither builds up in the velocity nor counts
	// towards MaxSpeed.
	Body().Move(-Vector3::Up * (_settings->DownForceByAngle.Evaluate(pitch) * _settings->DownForce * step));

	const Vector2 stick = State().PureStickDirection();
	// The stick shows in the animation at once, even before the body leans; with the stick at rest
	// the lean itself is shown.
	Animate(Vector2Utility::IsZero(stick) ? bank : stick.x, velocity);
	// Any wall up to 90 degrees off the way will do, without the stick and without a delay. If a
	// run starts, Landing stays as it was.
	if (TryStartWallRunning(90, true, 0))
		return;
	if (State().IsOnGround())
		Attributes().TryApply(UnitAttribute::Landing);
	else
		Attributes().TryRemove(UnitAttribute::Landing);
}

float FlightMovementState::Pitch() const { return Angle(Vector3::Up, Body().Transform().Forward()); }

// With the stick at rest it levels out, or goes where the player turns the camera.
Vector3 FlightMovementState::WantedDirection() const
{
	const Vector2 stick = State().PureStickDirection();
	if (Vector2Utility::IsZero(stick))
	{
		// The camera steers only while the screen is touched; otherwise the facing without its
		// height brings the unit level.
		const Camera* camera = _cameraManager.MainCamera();
		return _rotationInput.IsScreenTouched.Value() && camera
			? camera->Object().Forward()
			: Vector2Utility::SetYAxis(Body().Transform().Forward(), 0);
	}
	const float attack = _settings->AngleOfAttackByInput.Evaluate(stick.y);
	const IThirdPersonCamera* camera = _cameraManager.PlayerCamera();
	// The absolute value keeps the unit going ahead whether the stick is pulled or pushed; only
	// the height below takes the sign. An attack of 0.5 gives a height of -0.5, a dive, or 0.5
	// with InvertPullControl.
	const Vector2 way = CameraUtility::ConvertToCameraDirection(
		{_settings->XAxisProgress.Evaluate(stick.x), std::abs(attack)}, camera ? camera->Forward() : Vector2::Up);
	return {way.x, _settings->InvertPullControl ? attack : -attack, way.y};
}

// The slower it is, the less it climbs.
Vector3 FlightMovementState::NextDirection(Vector3 wanted, float horizontalSpeed) const
{
	const float pace = ShareOfMaxSpeed(horizontalSpeed);
	// Shifting by 1 makes the scale pull the height towards -1 and not towards 0. A height of 0.5
	// stays 0.5 at a factor of 1, becomes -0.25 at 0.5, and -1 at 0.
	wanted.y = (wanted.y + 1) * Clamp01(_settings->VerticalDirectionBySpeed.Evaluate(pace)) - 1;
	return Lerp(Body().Velocity().Normalized(), wanted.Normalized(), _settings->InputPowerBySpeed.Evaluate(pace));
}

// The velocity turns with the body, and grows or shrinks with the pitch: by so much in each frame, however long that is.
Vector3 FlightMovementState::NextVelocity(float pitch, float horizontalSpeed) const
{
	const Vector3 now = Body().Velocity();
	Vector3 turned = Body().Transform().Forward() * now.Length();
	// Slows down gradually: with a top speed of 40, a scale of 0.5 and a normalize speed of 4, a
	// flight at 30 is drawn towards 20 by at most 4 a second. The blend below passes on only a
	// part of this while the input power is under 1.
	if (_levelTime >= _settings->DurationToStartClampVelocity)
		turned = MoveTowards(turned, AtMost(turned, _settings->MaxSpeed * _settings->HorizontalVelocityScale),
			_settings->VelocityNormalizeSpeed * FrameTime());
	const float pace = ShareOfMaxSpeed(horizontalSpeed);
	Vector3 next = Lerp(now, turned, _settings->InputPowerBySpeed.Evaluate(pace));
	next.y += _settings->GravityByAngle.Evaluate(pitch) * _settings->GravityByHorizontalVelocity.Evaluate(pace)
		* _settings->Acceleration;
	// Comes last, so that the height gained or lost above can't lift the speed over the top.
	return AtMost(next, _settings->MaxSpeed);
}

void FlightMovementState::ShowTrails(float bank)
{
	constexpr float FullTrail = 30; // metres a second
	IWingsSuit* wings = Unit.Skin().Find<IWingsSuit>();
	if (!wings)
		return;
	const float step = _settings->RollTrailEffectChangeSpeed * FrameTime();
	// A turn to the left has a bank of -1 and strengthens the right trail, the one on the outside
	// of the turn; a turn to the right does the reverse.
	_rightRoll = MoveTowards(_rightRoll, std::max(-bank, 0.0f), step);
	_leftRoll = MoveTowards(_leftRoll, std::max(bank, 0.0f), step);
	// Not limited to 1: at 45 m/s it is 1.5, and a full roll adds 1 more on one side.
	const float pace = Body().Velocity().Length() / FullTrail;
	wings->SetLeftTrailPower(pace + _leftRoll);
	wings->SetRightTrailPower(pace + _rightRoll);
}

void FlightMovementState::Animate(float bank, const Vector3& velocity)
{
	IUnitAnimator& animator = Animator();
	animator.SetForwardTilt(_settings->AnimationTiltByAngle.Evaluate(Pitch()));
	animator.SetMovementSpeed(Body().Velocity().SquaredLength());
	const float ahead = _settings->AnimationBySpeed.Evaluate(
		ShareOfMaxSpeed(Vector2Utility::ToHorizontalVector2(velocity).Length()));
	// Blending from the last value keeps the animation from jumping when the stick is let go and
	// the lean takes over.
	animator.SetMovementDirection(
		Lerp(animator.MovementDirection(), {bank, ahead}, _settings->AnimationChangeSpeed * FrameTime()));
}

// --- Landing

void FlightLandingMovementState::Enter()
{
	Attributes().TryRemove(EndedByFlightLanding);
	Body().SetForward(Body().Transform().Forward());
	Attributes().TryApply(UnitAttribute::Landing);
	// SetTrigger returns how long the animation takes; Move compares the game time with this end.
	_exitTime = GameTime() + Animator().SetTrigger(_settings->Landing);
	// A share of 0.3 slows 20 m/s to 6.
	Body().SetVelocity(Body().Velocity() * _settings->SpeedDecrease);
	IActiveSkillsManager& skills = Unit.CombatManager().ActiveSkills();
	skills.InterruptAll();
	// The skills are dereferenced untested, so the list must not hold a null.
	for (const auto& skill : _settings->SkillsToResetCooldown)
		skills.Get(*skill).Reset();
}

// The signal goes out on every exit, also when the landing is cut short before its time.
void FlightLandingMovementState::Exit() { Unit.Events().Tell(UnitLandedSignal{Unit}); }

// Gravity changes the velocity at the fixed physics step, while Move applies that velocity once a
// frame.
void FlightLandingMovementState::OnFixedUpdate() { Body().ApplyGravity(FrameLoop::Current().Time().FixedDeltaTime()); }

void FlightLandingMovementState::Move(Vector2, Vector2, float)
{
	ResetSkinLookDirection(Unit);
	Body().ApplyVelocity(FrameTime());
	if (GameTime() > _exitTime)
		Attributes().TryRemove(UnitAttribute::Landing);
}

} // namespace rooftop
