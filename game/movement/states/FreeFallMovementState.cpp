/*
 * Moves a unit through the air until it lands, hangs on a wall or changes to another movement. The
 * state keeps its own horizontal velocity, writes it to the body before each move, and leaves the
 * vertical part to the body and gravity. Move then brakes, steers and limits that velocity, looks
 * for a wall, and only after that for the ground. The fall animation gives way to clips of jumps
 * and skills, and starts again behind them.
 */
#include "game/movement/states/FreeFallMovementState.h"

#include "base/random/RandomUtility.h"
#include "engine/cameras/Camera.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/combat/ICombatManager.h"
#include "game/core/GameTime.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/MovementStats.h"
#include "game/movement/states/FreeFallMoveStateSettings.h"
#include "game/skills/ActiveSkillExtensions.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillParameters.h"
#include "game/units/ISoundSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitMotion.h"
#include "game/units/UnitSettings.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

DESCRIBE_INTERFACE(FreeFallMovementState)

static const std::array Jumping = {UnitAttribute::PlayingWebJumpAnimation, UnitAttribute::PlayingJumpAnimation};
static const std::array EndedWithFall = {
	UnitAttribute::BackflipStarted, UnitAttribute::Falling, UnitAttribute::WallHangingBlocked};

float FallingStateOf(const IUnit& unit, const FreeFallMoveStateSettings& settings)
{
	// The curve is read at the share of the highest falling speed: -20 with a MaxFallSpeed of 40
	// is looked up at -0.5.
	return settings.FallingStateVelocityPattern.Evaluate(ShareOf(unit.Body().Velocity().y, unit.Settings().MaxFallSpeed));
}

// The keys read `_settings`, not the parameter, which has been moved from by then. This relies on
// `_settings` being declared before them. The id takes its name from the trigger: "Fall" gives
// "FallId".
FreeFallMovementState::FreeFallMovementState(
	IUnit& unit, std::shared_ptr<const FreeFallMoveStateSettings> settings, ICameraManager& cameraManager)
	: AbstractMovementState(unit), _settings(std::move(settings)), _cameraManager(cameraManager),
	  _fallingStateKey(_settings->FallingStateKey), _beginFallTrigger(_settings->BeginFallTrigger),
	  _beginFallId(_settings->BeginFallTrigger + "Id")
{
	AddSkill(_settings->WallHangingSkill);
}

bool FreeFallMovementState::IsPlayingOtherClip() const
{
	const IUnitAttributesState& attributes = Attributes();
	// A jump has the animator only while the unit rises, so the fall animation can begin at the
	// top. A backflip keeps it on the way down too.
	const bool isJumping = attributes.HasAny(Jumping) && !attributes.Has(UnitAttribute::Landing)
		&& (Body().Velocity().y > 0 || attributes.Has(UnitAttribute::BackflipStarted));
	return isJumping || IsFreeDuringSkill(Unit);
}

void FreeFallMovementState::Enter()
{
	Animator().ResetTrigger(UnitAnimatorUtility::IdleStyleTrigger);
	Animator().SetAnimatorBool(UnitAnimatorUtility::IsGrounded, false);
	Attributes().TryRemove(UnitAttribute::SittingAttributes);
	Attributes().TryApply(UnitAttribute::Falling);
	Attributes().TryRemove(UnitAttribute::Moving);
	ResetLocomotion();

	const Vector3 velocity = Body().Velocity();
	// A unit that comes in faster than the setting raises the limit for this fall, so that Move
	// doesn't cut its speed.
	_maxHorizontalSpeed = std::max(_settings->MaximalHorizontalVelocity, velocity.Length());
	_horizontalVelocity = Vector2Utility::ToHorizontalVector2(velocity);
	if (!Attributes().Has(UnitAttribute::BackflipStarted)
		&& _horizontalVelocity.Length() < _settings->MinimalHorizontalVelocity)
	{
		// A velocity of zero has no direction to stretch, so the unit drifts to where its body
		// looks. Otherwise only the length changes: (0.6, 0.8) with a minimum of 2 becomes (1.2,
		// 1.6).
		const Vector2 way = Vector2Utility::IsZero(_horizontalVelocity)
			? Vector2Utility::ToHorizontalVector2(Body().Forward())
			: _horizontalVelocity;
		_horizontalVelocity = way.Normalized() * _settings->MinimalHorizontalVelocity;
	}
	// Still set from the last fall if that ended with a landing; Move would then return at once.
	_isLanding = false;
	// If another clip is playing, Move starts the animation when that is over.
	if (!IsPlayingOtherClip())
		StartFallAnimation();
	Unit.Sounds().PlayFallingSound();
}

void FreeFallMovementState::StartFallAnimation()
{
	_isFallAnimationStarted = true;
	_cameraManager.SetCamera(CameraType::Air);
	Animator().SetAnimatorFloat(_fallingStateKey, 0);
	// The variant is set before the trigger, so that the animator already knows it when the
	// trigger fires. Without variants the parameter keeps its value.
	if (!_settings->BeginFallIdVariants.IsEmpty())
		Animator().SetAnimatorInt(_beginFallId, RandomUtility::GetRandom(_settings->BeginFallIdVariants));
	Animator().ToggleTrigger(_beginFallTrigger);
}

void FreeFallMovementState::OnBeforeMove()
{
	// The y of the flat vector is the z of the world. Horizontal changes that others made to the
	// body's velocity are overwritten here.
	Body().SetVelocity({_horizontalVelocity.x, Body().Velocity().y, _horizontalVelocity.y});
	Body().ApplyGravity(FrameTime());
}

void FreeFallMovementState::Move(Vector2, Vector2, float)
{
	if (_isLanding || IsHanging())
		return;
	const float speed = _horizontalVelocity.Length();
	// Friction stops at 0, since a negative length would send the unit backwards: a speed of 0.05
	// less a friction of 0.1 gives 0.
	_horizontalVelocity = _horizontalVelocity.Normalized() * std::max(speed - _settings->AirHorizontalFriction, 0.0f);
	if (!Vector2Utility::IsZero(State().StickDirection()) && !Attributes().Has(UnitAttribute::BlockAirControls))
		Steer();
	// Comes after the steering, which may have added speed. Both parts shrink alike, so the
	// direction stays: (6, 8) with a limit of 5 becomes (3, 4).
	if (const float reached = _horizontalVelocity.Length(); reached > _maxHorizontalSpeed)
		_horizontalVelocity *= _maxHorizontalSpeed / reached;
	Body().ApplyVelocity(FrameTime());

	// The first of these that succeeds ends the frame, so a unit that gets hold of a wall doesn't
	// also begin to land.
	if (TryHangOnWall() || TryStartClimbing() || TryStartWallRunning(_settings->WallRunningMaxAngle, true, 0))
		return;

	const float fallingState = FallingStateOf(Unit, *_settings);
	if (IsPlayingOtherClip())
		_isFallAnimationStarted = false; // so that he falls on behind that
	else
	{
		if (!_isFallAnimationStarted)
			StartFallAnimation();
		Animator().SetAnimatorFloat(_fallingStateKey, fallingState);
	}
	if (fallingState > _settings->MinFallingStateToLand)
		TryLand(fallingState);
}

// Turns the way ahead and keeps the speed. Then the stick adds some speed of its own.
void FreeFallMovementState::Steer()
{
	const Vector2 stick = State().StickDirection();
	const Camera* camera = _cameraManager.MainCamera();
	RotateByInput(Unit, stick, camera ? &camera->Object() : nullptr, _settings->RotationSpeed);
	// The body has to be turned first, because the velocity takes its new direction from it.
	_horizontalVelocity = Vector2Utility::ToHorizontalVector2(Body().Forward()) * _horizontalVelocity.Length();
	_horizontalVelocity += stick * _settings->StickHorizontalAcceleration;
}

bool FreeFallMovementState::TryHangOnWall()
{
	// While a jump or a skill has the animator, this flag is off, which keeps the unit from
	// grabbing a wall it has just left.
	if (!_isFallAnimationStarted || !_settings->WallHangingSkill)
		return false;
	const auto wall = CanStartWallHanging(_settings->WallRunningMaxAngle);
	if (!wall)
		return false;
	// A trigger that is still waiting would start the fall animation during the hang.
	Animator().ResetTrigger(_beginFallTrigger);
	SkillParameters parameters;
	// The normal points away from the wall, so the skill gets the direction into it.
	parameters.Direction = -wall->Normal;
	IActiveSkillsManager& skills = Unit.CombatManager().ActiveSkills();
	IActiveSkill& hang = skills.Get(*_settings->WallHangingSkill);
	skills.InterruptAll(); // a dash would go on beside the hang, and beside the jump off the wall
	// Remembered because IsHanging asks this skill for its status in later frames. Use has to
	// follow InterruptAll, which would otherwise end the hang too.
	_hang = hang;
	hang.Use(ButtonState::None, parameters);
	return true;
}

// While this is true the unit doesn't fall. If the skill is interrupted, the unit falls on.
bool FreeFallMovementState::IsHanging() const { return _hang && _hang->Status() == SkillStatus::Running; }

void FreeFallMovementState::TryLand(float fallingState)
{
	// The landing is chosen before the ground is sought, because each has its own height at which
	// it begins.
	const FreeFallLandingConfig& landing =
		_settings->GetLandingConfig(fallingState, Body().HorizontalVelocity().Length());
	// A unit that rises or uses a skill doesn't land, even on the ground. The cast is only made if
	// the unit isn't on the ground already.
	if (Body().Velocity().y > 0 || Unit.CombatManager().ActiveSkills().HasRunningSkill()
		|| (!State().IsOnGround() && !HasGroundWithin(landing.HeightForLanding)))
		return;
	if (landing.IsCrouchOnComplete)
		Attributes().TryApply(UnitAttribute::Crouch);
	Attributes().TryApply(UnitAttribute::Landing);
	// A scaler of 0.5 turns 6 metres a second into 3. The body needs the new value as well, since
	// Move does nothing more from here on.
	_horizontalVelocity *= landing.HorizontalSpeedScaler;
	Body().SetVelocity({_horizontalVelocity.x, Body().Velocity().y, _horizontalVelocity.y});
	_isLanding = true;
}

bool FreeFallMovementState::HasGroundWithin(float height) const
{
	const IUnitBody& body = Body();
	const Volume middle = Volume::Sphere(body.ColliderCenter(), body.Radius());
	// The cast starts at the middle of the body, so half its height is added to measure from the
	// feet: 1 metre for a unit of 1.8 makes 1.9.
	return Physics::Current()
		.Cast(middle, -body.Transform().Up(), height + body.Height() / 2, {Settings().WalkableLayer, false})
		.has_value();
}

void FreeFallMovementState::Exit()
{
	_isFallAnimationStarted = false;
	Attributes().TryRemove(EndedWithFall);
	const Vector3 velocity = Body().Velocity();
	// A unit that drifts backwards loses its horizontal speed here, and keeps the vertical one.
	if (Dot(Body().HorizontalVelocity(), Body().Forward()) < 0)
		Body().SetVelocity({0, velocity.y, 0});
	// The skill behind a web jump may still be running when the fall ends, and would go on into
	// the next state.
	if (Attributes().Has(UnitAttribute::PlayingWebJumpAnimation))
		if (IActiveSkill* skill = Unit.CombatManager().ActiveSkills().RunningSkill())
			skill->Interrupt();
	Unit.Sounds().StopFallingSound();
}

} // namespace rooftop
