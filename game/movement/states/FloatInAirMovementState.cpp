/*
 * Lets a unit hover and fly freely, steered by the stick, the camera's look and two buttons for up
 * and down. The button events only set flags; each move turns them, the stick and the camera into
 * a target velocity, draws the current velocity towards it and applies that. The same target then
 * sets how the body leans, which goes to the animator and to the repulsors. Enter has to run
 * before the first move, as it creates the transitions that the moves use.
 */
#include "game/movement/states/FloatInAirMovementState.h"

#include "base/events/SignalBus.h"
#include "engine/assets/ContentRule.h"
#include "engine/cameras/Camera.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/core/GameTime.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/InputStates.h"
#include "game/movement/MovementStats.h"
#include "game/signals/PlayerSignals.h"
#include "game/skills/SkillModel.h"
#include "game/units/IRepulsorsSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSettings.h"
#include "game/units/UnitSkin.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

DESCRIBE(FloatInAirMovementStateSettings, AltitudeIncreasingSkill, AltitudeReductionSkill, VerticalSpeed, HorizontalSpeed,
	Acceleration, VelocityTransitionSettings, TurnBodySpeed, IgnoreVerticalMovementAngle, FlyXDirectionParameterName,
	FlyYDirectionParameterName, FlyZDirectionParameterName, FlyParameterTrigger, FlyParameterId, InertiaTransitionSettings,
	MinimalRepulsorPower)
RULE(FloatInAirMovementStateSettings, FlyXDirectionParameterName, Names("parameter of an animator"))
RULE(FloatInAirMovementStateSettings, FlyYDirectionParameterName, Names("parameter of an animator"))
RULE(FloatInAirMovementStateSettings, FlyZDirectionParameterName, Names("parameter of an animator"))
RULE(FloatInAirMovementStateSettings, FlyParameterTrigger, Names("animation of units"))
DESCRIBE_INTERFACE(FloatInAirMovementState)

static bool IsDown(ButtonState state) { return state == ButtonState::Press || state == ButtonState::Hold; }

// The animator's integer parameter is named after the trigger: a trigger "Fly" goes with "FlyId".
FloatInAirMovementState::FloatInAirMovementState(IUnit& unit,
	std::shared_ptr<const FloatInAirMovementStateSettings> settings, IInputManager& inputs, ICameraManager& cameraManager)
	: AbstractMovementState(unit), _settings(std::move(settings)), _inputs(inputs), _cameraManager(cameraManager),
	  _flyId(_settings->FlyParameterTrigger + "Id"), _flyTrigger(_settings->FlyParameterTrigger),
	  _xAxis(_settings->FlyXDirectionParameterName), _yAxis(_settings->FlyYDirectionParameterName),
	  _zAxis(_settings->FlyZDirectionParameterName)
{
	AddSkill(_settings->AltitudeIncreasingSkill);
	AddSkill(_settings->AltitudeReductionSkill);
}

void FloatInAirMovementState::Enter()
{
	_changes.PassThroughDecor();
	Attributes().TryApply(UnitAttribute::FloatInAir);
	if (IRepulsorsSystem* repulsors = Unit.Skin().Find<IRepulsorsSystem>())
		repulsors->SetUnit(Unit);
	_cameraManager.SetCamera(CameraType::WebSwing);

	InputStates& buttons = _inputs.States();
	// The subscription below reports only changes, so a button already held on entry has to be
	// read here. A skill that isn't set counts as not held.
	const auto isHeld = [&](const auto& skill) {
		return skill && buttons.GetActionState(skill->SkillFamily).State() == ButtonState::Hold;
	};
	_isMoveUpPressed = isHeld(_settings->AltitudeIncreasingSkill);
	_isMoveDownPressed = isHeld(_settings->AltitudeReductionSkill);
	_buttons = buttons.OnSetState.Subscribe(
		[this](std::string_view action, ButtonState state, float) { OnButtonChangeState(action, state); });
	// Only sets a flag; the next Move picks the camera again.
	_disabled = Unit.Events().Subscribe<PlayerDisableSignal>([this] { _wasDisabled = true; });

	// A velocity and not just a number. Starting from the body's own lets the unit carry its
	// momentum into the hover.
	_speed = Body().Velocity();
	// The shared settings are const, so the unit's own top fall speed goes into a copy that
	// belongs to this state.
	_velocitySettings = _settings->VelocityTransitionSettings;
	_velocitySettings.MaxObservedValue = Unit.Settings().MaxFallSpeed;
	// Built anew on each entry, so nothing is left over from an earlier flight.
	_velocityTransition.emplace(_velocitySettings);
	_leanTransition.emplace(_settings->InertiaTransitionSettings);
	// Set before the trigger, so that the animator already has the id when the trigger fires.
	Animator().SetAnimatorInt(_flyId, _settings->FlyParameterId);
	Animator().ToggleTrigger(_flyTrigger);
	// Starts at the wanted lean instead of swinging in from an old one. TargetVelocity reads the
	// button flags, so this has to come after them.
	_lean = TargetLean(TargetVelocity());
}

void FloatInAirMovementState::Exit()
{
	_changes.TakeBack();
	_buttons = {};
	_disabled = {};
}

// Each button has its own flag, so letting go of one leaves the other as it was. A state other
// than Press or Hold clears the flag.
void FloatInAirMovementState::OnButtonChangeState(std::string_view action, ButtonState state)
{
	if (_settings->AltitudeReductionSkill && action == _settings->AltitudeReductionSkill->SkillFamily)
		_isMoveDownPressed = IsDown(state);
	if (_settings->AltitudeIncreasingSkill && action == _settings->AltitudeIncreasingSkill->SkillFamily)
		_isMoveUpPressed = IsDown(state);
}

void FloatInAirMovementState::Move(Vector2, Vector2, float)
{
	// Reads and clears the flag in one step, so the camera is set once and not in every frame.
	if (std::exchange(_wasDisabled, false))
		_cameraManager.SetCamera(CameraType::WebSwing);
	TurnToCamera();
	const Vector3 target = TargetVelocity();
	const float haste = _velocityTransition->GetCurrentAcceleration(FrameTime(), Body().Velocity().Length());
	// The state keeps its own velocity from frame to frame and overwrites the body's with it. With
	// a haste of 1 and an acceleration of 10, a frame of 0.02 s changes it by at most 0.2 m/s.
	_speed = MoveTowards(_speed, target, haste * _settings->Acceleration * FrameTime());
	Body().SetVelocity(_speed);
	Body().ApplyVelocity(FrameTime());
	// Comes after the velocity is applied, as the lean also depends on how the body moves now.
	Lean(target);
	if (State().IsOnGround())
		Attributes().TryApply(UnitAttribute::Landing);
}

void FloatInAirMovementState::TurnToCamera() const
{
	// The look is flattened first, so the body stays upright when the camera looks up or down.
	// Without a camera it doesn't turn.
	if (const Camera* camera = _cameraManager.MainCamera())
		TurnBodyTo(Vector2Utility::SetYAxis(camera->Object().Forward(), 0).Normalized(),
			_settings->TurnBodySpeed * FrameTime());
}

void FloatInAirMovementState::SetVelocityAccordingToSurfaces() const
{
	const Vector3 velocity = Body().Velocity();
	const Vector3 overhead = Body().Position() + Body().Transform().Up() * (1.1f * Body().Height());
	const Vector3 way = Vector2Utility::SetYAxis(velocity, 0);
	if (const auto hit = Physics::Current().CastRay({overhead, way}, Body().Radius(), {Settings().CollisionLayer, false}))
		Body().SetVelocity(Vector2Utility::SetYAxis(hit->Normal * (hit->Distance / Body().Radius()), velocity.y));
}

// --- Where she flies

Vector3 FloatInAirMovementState::TargetVelocity() const
{
	Vector3 target = Vector2Utility::ToVector3(State().StickDirection()) * _settings->HorizontalSpeed;
	// The camera's look adds height only while the stick is in use; with the stick at rest only
	// the buttons do.
	if (!Vector2Utility::IsZero(target))
		target.y = ClimbByCamera(target);
	// Up alone gives 1, down alone -1, and both together cancel out to 0.
	target.y += _settings->VerticalSpeed * static_cast<float>(_isMoveUpPressed - _isMoveDownPressed);
	// Stops height and way from adding up to more than the faster of the two. With 10 across, 5 up
	// and a limit of 10, the length of about 11.2 is cut to 10, which leaves about 8.9 across and
	// 4.5 up.
	const float most = std::max(_settings->VerticalSpeed, _settings->HorizontalSpeed);
	return target.Length() > most ? target.Normalized() * most : target;
}

// If she flies to where the camera looks, she climbs or dives with its look. If she flies back, it is the other way round.
float FloatInAirMovementState::ClimbByCamera(const Vector3& way) const
{
	const Camera* camera = _cameraManager.MainCamera();
	const Vector3 look = camera ? camera->Object().Forward() : Vector3::Forward;
	// Measures how far the look is from straight up or straight down, whichever is nearer. With a
	// limit of 70, a look 15 degrees below level is 75 away and changes nothing; one 30 degrees
	// below is 60 away and gives half of VerticalSpeed downwards, or upwards when flying back.
	if (Angle(look, look.y > 0 ? Vector3::Up : -Vector3::Up) >= _settings->IgnoreVerticalMovementAngle)
		return 0;
	return look.y * _settings->VerticalSpeed * (Dot(way, look) < 0 ? -1.0f : 1.0f);
}

// --- How she leans

Vector3 FloatInAirMovementState::TargetLean(const Vector3& target) const
{
	// The division below needs a speed above 0.
	if (_settings->HorizontalSpeed <= 0)
		return Vector3::Zero;
	const Vector3 now = Body().Velocity();
	// Without a target the lean goes against the movement, as in braking. Otherwise it lies
	// halfway between the present and the wanted velocity: at a HorizontalSpeed of 10, a start
	// from rest leans by 0.5 and full flight by 1.
	const Vector3 way = Vector2Utility::IsZero(target) ? -now : (now + target) / 2;
	const float heading = SignedAngle(Body().Forward(), Vector3::Forward, Vector3::Up);
	// Turns the lean from world directions into the body's own, so that z is ahead and x sideways
	// however the body faces.
	return Quaternion::FromAxis(Vector3::Up, heading) * (way / _settings->HorizontalSpeed);
}

void FloatInAirMovementState::Lean(const Vector3& target)
{
	const Vector3 wanted = TargetLean(target);
	const float strength = wanted.Length();
	_lean = MoveTowards(_lean, wanted, _leanTransition->GetCurrentAcceleration(FrameTime(), strength) * FrameTime());
	Animator().SetAnimatorFloat(_xAxis, _lean.x);
	// The axes are swapped on purpose of the parameters: the y parameter takes the lean ahead, the
	// z parameter the one up or down.
	Animator().SetAnimatorFloat(_yAxis, _lean.z);
	Animator().SetAnimatorFloat(_zAxis, _lean.y);
	// Follows the wanted lean and not the smoothed one, so the power answers at once. With a
	// minimum of 0.2, a strength of 0.5 gives 0.6.
	if (IRepulsorsSystem* repulsors = Unit.Skin().Find<IRepulsorsSystem>())
		repulsors->SetPower(Lerp(_settings->MinimalRepulsorPower, 1, strength));
}

} // namespace rooftop
