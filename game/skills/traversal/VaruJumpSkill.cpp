/*
 * The time for which the button was held becomes a height, and OnBeforeUse notes the momentum and
 * the wall push, which the take-off uses later. After the push-off, Rise and gravity run side by
 * side with the animations, and _isRising tells the sequence when Rise has ended. Derived jumps
 * can replace the choice of animations, the stick and the take-off velocity, and keep the rest.
 */
#include "game/skills/traversal/VaruJumpSkill.h"

#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "game/core/GameTime.h"
#include "game/movement/ApplyGravityUntil.h"
#include "game/movement/GroundedAccelerationMovementSettings.h"
#include "game/movement/IObstaclesDetector.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/MovementStats.h"
#include "game/movement/PlayerInputSettings.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/AirMotion.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitMotion.h"
#include "studio/config/IConfigProviderService.h"
#include "studio/maths/Vector2Utility.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(JumpAnimationData, PushAnimation, PlayTransition, TransitionToFlyAnimation, LocomotionFallName,
	LocomotionFallIndex)
DESCRIBE_DERIVED(AbstractJumpSkillModel, ActiveSkillModel, StandstillJump, MoveJump, WallLeftJump, WallRightJump,
	VelocityToExit, MinJumpHeight, MaxJumpHeight, HighJumpHoldTime, AirJumps, EnableInputControls, RotateSpeed,
	JoystickExtraSpeed, AccelerateSettings, EnableStickBasedJumpDirection, StickHorizontalSpeed)
DESCRIBE_DERIVED(VaruJumpSkillModel, AbstractJumpSkillModel)
MAKES(VaruJumpSkillModel, VaruJumpSkill)

VaruJumpSkill::VaruJumpSkill(IUnit& unit, const AbstractJumpSkillModel& model, const IConfigProviderService& configs)
	: AbstractActiveSkill(unit, model, configs), _model(model)
{
	// The count goes back to zero when an attribute changes while the hero has a foothold, so
	// grabbing a wall gives him his air jumps again.
	unit.State().Attributes().OnAttributesChanged().Subscribe([this] {
		if (HasFoothold())
			_airJumps = 0;
	}).EndWith(*this);
}

bool VaruJumpSkill::HasFoothold() const
{
	return Unit().State().IsOnGround() || Unit().State().Attributes().Has(UnitAttribute::WallHanging);
}

bool VaruJumpSkill::IsAvailable(std::string_view family, ButtonState button)
{
	// With AirJumps at 1, one jump can begin in the air; the next needs a foothold first.
	return (HasFoothold() || _airJumps < _model.AirJumps) && AbstractActiveSkill::IsAvailable(family, button);
}

void VaruJumpSkill::InitializeParameters(const SkillParameters& parameters)
{
	if (parameters.IsLeftWall)
		_isLeftWall = *parameters.IsLeftWall;
	const float tap = Configs().Need<PlayerInputSettings>().HoldDelay;
	// With a tap of 0.2 s, a minimum of 1 and a HighJumpHoldTime of 0.5 s, holding for 0.1 s
	// counts as 0.2 and gives 1, 0.4 s give 2, and 0.8 s count as 0.5 and give 2.5, if
	// MaxJumpHeight allows it. A tap of zero can't be divided by, so it gives the minimum.
	const float hold = parameters.HoldDuration < tap ? tap : std::min(parameters.HoldDuration, _model.HighJumpHoldTime);
	_height = std::min(_model.MaxJumpHeight, tap > 0 ? _model.MinJumpHeight * hold / tap : _model.MinJumpHeight);
}

void VaruJumpSkill::OnBeforeUse(ButtonState)
{
	const IUnitBody& body = Unit().Body();
	if (!HasFoothold())
		++_airJumps;
	_isWallHanging = Unit().State().Attributes().Has(UnitAttribute::WallHanging);
	// Moving backwards or straight sideways carries nothing into the jump, nor does hanging on a
	// wall.
	const bool runsAhead = !_isWallHanging && Dot(body.HorizontalVelocity(), body.Forward()) > 0;
	_momentum = runsAhead ? body.HorizontalVelocity() : Vector3::Zero;
	_wallPush = _isWallHanging && _model.EnableStickBasedJumpDirection ? PushAlongWall() : Vector3::Zero;
}

Vector3 VaruJumpSkill::PushAlongWall() const
{
	const Vector3 along = Vector2Utility::SetYAxis(Unit().Body().Transform().Right(), 0);
	// Only the part of the stick along the wall counts: half a stick that way at a speed of 4
	// gives 2.
	return Project(Vector2Utility::ToVector3(Unit().State().StickDirection()), along) * _model.StickHorizontalSpeed;
}

void VaruJumpSkill::OnUse(ButtonState)
{
	Unit().Body().SetVelocity(_momentum);
	StartSkillSequence();
}

Flow<> VaruJumpSkill::SkillSequence()
{
	const JumpAnimationData& animations = ChooseAnimations(Unit().State().IsOnGround());
	_changes.PassThroughDecor();
	Unit().Animator().SetAnimatorBool(UnitAnimatorUtility::IsGrounded, false);
	co_await Push(animations.PushAnimation);

	TurnVelocityToForward(Unit(), TakeOffVelocity());
	// Added after the take-off velocity has been turned, so that the sideways push isn't turned
	// with it.
	Unit().Body().SetVelocity(Unit().Body().Velocity() + _wallPush);
	Meanwhile(ApplyGravityUntil(Unit(), [this] { return IsRunning(); }));
	// Set before Rise begins: Rise may end at once and clear it, and setting it afterwards would
	// leave the wait below without an end.
	_isRising = true;
	Meanwhile(Rise());
	if (animations.PlayTransition)
		co_await Push(animations.TransitionToFlyAnimation);
	if (!animations.LocomotionFallName.empty())
		Unit().Animator().SetTrigger(animations.LocomotionFallName, animations.LocomotionFallIndex);
	co_await Until([this] { return !_isRising; });
	if (Unit().State().Attributes().Has(UnitAttribute::ControlledByJoystick))
		Unit().State().Attributes().TryApply(UnitAttribute::RunAccelerationReady);
}

const JumpAnimationData& VaruJumpSkill::ChooseAnimations(bool isGrounded) const
{
	if (!isGrounded)
		return WallJump();
	return IsStandingStill() ? _model.StandstillJump : _model.MoveJump;
}

// The length is squared, so the limit is a speed of about 0.32.
bool VaruJumpSkill::IsStandingStill() const { return _momentum.SquaredLength() <= 0.1f; }
float VaruJumpSkill::TakeOffSpeed() const { return GetSpeedToRise(Unit(), _height); }
Vector3 VaruJumpSkill::TakeOffVelocity() { return _momentum + Vector3::Up * TakeOffSpeed(); }
Vector2 VaruJumpSkill::Stick() const { return Unit().State().MoveDirection(); }

// The hero goes on sliding while he pushes himself off.
Flow<> VaruJumpSkill::Push(AnimatorTriggerInfo animation)
{
	const float duration = Unit().Animator().SetTrigger(animation);
	for (float time = 0; time < duration;)
	{
		const float step = FrameTime();
		Unit().Body().ApplyVelocity(step);
		co_await NextFrame();
		time += step;
	}
}

Flow<> VaruJumpSkill::Rise()
{
	while (Unit().Body().Velocity().y >= _model.VelocityToExit)
	{
		ResetSkinLookDirection(Unit());
		co_await NextUpdate();
		if (IsSteered())
			Steer();
		// Comes after steering, which could otherwise change the push again, and before the move
		// that uses it.
		PushOffSurface();
		Unit().Body().ApplyVelocity(FrameTime());
	}
	_isRising = false;
}

// Turns the hero to where the stick leads. If he hardly moves, he also gets faster.
void VaruJumpSkill::Steer()
{
	SteerInAir(Unit(), Stick(), _model.RotateSpeed, 0);
	// The call above only turns him. Extra speed is for a hero below walking speed with no wall
	// ahead, so that he doesn't press himself into one.
	if (Unit().Body().HorizontalVelocity().Length() >= Unit().Movement().WalkSpeed() || Unit().Detector().HasWallForward())
		return;
	SteerInAir(Unit(), Stick(), _model.RotateSpeed, _model.JoystickExtraSpeed);
	if (_model.AccelerateSettings)
		LimitHorizontalSpeed(Unit(), _model.AccelerateSettings->MaxSpeed * _model.MaxJumpHeight);
}

// Pushes the hero away from a wall that his head comes too close to.
void VaruJumpSkill::PushOffSurface()
{
	IUnitBody& body = Unit().Body();
	// For a height of 1.8 the ray begins at 1.98, just above the head, and reaches one body
	// radius.
	const Ray ahead{body.Position() + body.Transform().Up() * (1.1f * body.Height()), body.Forward()};
	const auto hit = Physics::Current().CastRay(ahead, body.Radius(), {Unit().Movement().Settings().CollisionLayer});
	if (!hit)
		return;
	const Vector3 push = hit->Normal * (hit->Distance / body.Radius());
	// The push replaces the horizontal velocity, but y stays as it is, so the rise goes on.
	body.SetVelocity(Vector2Utility::SetYAxis(push, body.Velocity().y));
}

} // namespace rooftop
