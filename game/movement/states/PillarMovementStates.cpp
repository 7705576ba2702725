/*
 * Keeps a hero on a perch or in a crouch, and has him get up by removing SittingAttributes. On a
 * perch, Enter looks for a ledge below the feet; without one, Move goes no further than the turn
 * to the camera. With one, Move can also walk along it or start a short flow that carries him over
 * the edge, and later calls then leave the walking to that flow. UpdateSpeed keeps _speed and the
 * animator in step for both.
 */
#include "game/movement/states/PillarMovementStates.h"

#include "engine/cameras/Camera.h"
#include "engine/flow/Waits.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitInput.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/MovementStats.h"
#include "game/skills/IWebHandle.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitMotion.h"
#include "game/units/UnitSkin.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

DESCRIBE(SittingOnPillarStateSettings, IdleAnimation, BlockMovement, RotateSpeed, RotationAnimationAngle,
	RotationAnimationDuration, WebHandleLayerMask, ZipEdgeJumpOffDistance, ZipEdgeJumpOffMinAngle, SphereCastRadius)
DESCRIBE_INTERFACE(SittingOnPillarMovementState)
DESCRIBE_INTERFACE(SittingCrouchMovementState)
DESCRIBE_INTERFACE(OnPillarClearMovementState)

static Vector3 Level(const Vector3& direction) { return Vector2Utility::SetYAxis(direction, 0).Normalized(); }

static void ShowPerch(ICameraManager& cameras, const IUnitState& state)
{
	cameras.SetCamera(state.InBattle().Value() ? CameraType::Battle : CameraType::Game);
}

// --- On a perch

void SittingOnPillarMovementState::Enter()
{
	ShowPerch(_cameraManager, State());
	Body().SetVelocity(Vector3::Zero);
	Animator().SetTrigger(_settings->IdleAnimation);
	Animator().SetAnimatorBool(UnitAnimatorUtility::IsOnPillar, true);
	_isGetOffStarted = false;
	FindLedge();
}

void SittingOnPillarMovementState::Exit()
{
	Animator().SetAnimatorBool(UnitAnimatorUtility::IsOnPillar, false);
	Attributes().TryRemove(UnitAttribute::SittingAttributes);
	ResetWalkingSurface();
	UpdateSpeed(Vector3::Zero, 0);
	_isGetOffStarted = false;
}

// Some perches are a single point: these have no ledge to walk along.
void SittingOnPillarMovementState::FindLedge()
{
	// Cleared first, so that a perch without a ledge doesn't inherit the direction of the one
	// before.
	_ledge.reset();
	const Volume feet = Volume::Sphere(Body().ColliderCenter(), Body().CharacterController().Radius);
	const auto hit = Physics::Current().Cast(
		feet, -Body().Transform().Up(), Body().Height() + Body().Radius(), {_settings->WebHandleLayerMask});
	const auto* handle = hit ? hit->Collider->Object().Find<IWebHandle>() : nullptr;
	// The handle's right axis may point either way along the ledge; WalkAlongLedge picks the sign
	// that suits the stick.
	if (handle && !handle->IsFixed())
		_ledge = handle->Transform().Right();
}

void SittingOnPillarMovementState::Move(Vector2, Vector2, float speed)
{
	TurnToCamera();
	// The checks below read the ledge without testing it, so they must not be reached without one.
	if (!_ledge || _isGetOffStarted)
		return;
	if (CanGetOff())
	{
		_steppingOff.Stop();
		_steppingOff.Start(MoveToGround());
	}
	WalkAlongLedge(speed);
}

// Turns the hero by an animation when the camera looks too far past him.
void SittingOnPillarMovementState::TurnToCamera()
{
	// While he walks, WalkAlongLedge or MoveToGround turns the body instead.
	if (_speed > 0)
		return;
	// The turn is moved from the skin to the body. The skin has to go back to no rotation of its
	// own, or the turn would count twice.
	if (SceneObject* skin = Unit.Skin().Transform())
	{
		const Quaternion turned = Animator().RootRotation(); // as far as the animation has turned the skin by now
		skin->SetLocalRotation(Quaternion::Identity);
		Body().Transform().SetLocalRotation(turned);
	}
	// A turn that still plays isn't interrupted by another one.
	if (GameTime() <= _rotationStopTime)
		return;
	if (!_settings->BlockMovement)
	{
		Attributes().TryRemove(UnitAttribute::SittingAttributes);
		return;
	}
	const Camera* camera = _cameraManager.MainCamera();
	if (!camera || Attributes().Has(UnitAttribute::BlockAirControls))
		return;
	// Both directions are made level, so that looking up or down doesn't count as looking past
	// him.
	const Vector3 look = Level(camera->Object().Forward()), forward = Level(Body().Forward());
	if (Angle(look, forward) < _settings->RotationAnimationAngle)
		return;
	_rotationStopTime = GameTime() + _settings->RotationAnimationDuration;
	// The sign tells the side: with the body facing +z, a look towards +x gives 1 and a look
	// towards -x gives -1. A look straight behind him gives -1.
	Animator().SetAnimatorFloat(UnitAnimatorUtility::RotateDirection,
		look.z * forward.x - look.x * forward.z >= 0 ? -1.0f : 1.0f);
	Animator().ToggleTrigger(UnitAnimatorUtility::RotationStartTrigger);
}

Vector3 SittingOnPillarMovementState::Stick() const { return Unit.Input().ReactiveDirection().Value(); }

float SittingOnPillarMovementState::AngleToLedge() const
{
	return Angle(Vector2Utility::ToHorizontalVector2(Stick()), Vector2Utility::ToHorizontalVector2(*_ledge));
}

// The hero can get off if there is ground to the side, but not right below the edge.
bool SittingOnPillarMovementState::CanGetOff() const
{
	const Vector3 stick = Stick();
	const float angle = AngleToLedge();
	// With a minimum of 60 degrees, angles from 60 to 120 pass, so the stick must lead across the
	// ledge on either side.
	if (Vector2Utility::IsZero(stick) || angle < _settings->ZipEdgeJumpOffMinAngle
		|| angle > 180 - _settings->ZipEdgeJumpOffMinAngle)
		return false;
	const float height = Body().Height(), radius = Body().Radius();
	const Volume eye = Volume::Sphere(Body().Position() + Vector3::Up * height, _settings->SphereCastRadius);
	// The cast starts at head height and goes outwards and down, at 45 degrees for a fully pushed
	// stick.
	const auto ground = Physics::Current().Cast(eye, Vector3(stick.x, -1, stick.z).Normalized(),
		_settings->ZipEdgeJumpOffDistance + height, {Settings().WalkableLayer});
	// Nearer ground counts as lying right below the edge. With a height of 2, a radius of 0.5 and
	// a jump distance of 3, a hit from about 2.06 up to 5 metres will do.
	return ground && ground->Distance >= std::hypot(height, radius);
}

Flow<> SittingOnPillarMovementState::MoveToGround()
{
	constexpr float AtLeast = 0.1f; // seconds, until he is over the edge
	// Keeps Move from walking along the ledge or starting a second flow while this one runs.
	_isGetOffStarted = true;
	// Read once, so he keeps going over the edge even if the player lets go of the stick.
	const Vector3 way = Stick();
	const float speed = Unit.Movement().RunSpeed();
	// Frame times are added up, so frames of 0.04 seconds make three rounds.
	for (float time = 0; time < AtLeast;)
	{
		time += FrameTime();
		UpdateSpeed(way, speed);
		TurnBodyTo(way, Settings().Stats.RotateAcceleration * FrameTime());
		const float pace = Animator().MovementSpeed();
		Animator().SetMovementDirection({0, pace});
		const Vector3 run = way * (pace * speed);
		const float down = State().IsOnGround() ? Body().CalculatedMaxFallSpeed() : 0; // beyond the edge he falls by himself
		Go({run.x, run.y - down, run.z});
		co_await NextFrame();
	}
	Attributes().TryRemove(UnitAttribute::SittingAttributes);
}

void SittingOnPillarMovementState::WalkAlongLedge(float speed)
{
	const float pace = Animator().MovementSpeed();
	ResetSkinLookDirection(Unit);
	const float angle = AngleToLedge();
	// Only the part of the stick along the ledge counts: at 60 degrees he walks at half speed, and
	// so he does at 120, but the other way.
	const float walked = UpdateSpeed(Stick(), std::abs(Cos(angle / DegreesPerRadian)) * speed);
	if (walked == 0 || Stick() == Vector3::Zero)
		return Go(Vector3::Zero);

	const Vector3 way = angle > 90 ? -*_ledge : *_ledge;
	const float height = Body().Height();
	const Volume eye = Volume::Sphere(Body().Position() + Vector3::Up * height, _settings->SphereCastRadius);
	// Looks for more of the perch ahead, from head height and two down for each one forward. With
	// a height of 2, the cast is 1 metre ahead of him when it reaches the level of his feet.
	if (!Physics::Current().Cast(eye, Vector3(way.x, -2, way.z).Normalized(), Body().Radius() + 2 * height,
			{_settings->WebHandleLayerMask}))
	{
		Go(Vector3::Zero); // the ledge ends here
		// Has the animator stop too and takes away Moving, which a body without velocity wouldn't
		// do.
		UpdateSpeed(Stick(), 0);
		return;
	}
	Attributes().TryRemove(UnitAttribute::JustSpawned);
	Attributes().TryApply(UnitAttribute::Moving);
	TurnBodyTo(Vector2Utility::SetYAxis(way, 0), Settings().Stats.RotateAcceleration * FrameTime());
	Animator().SetMovementDirection({0, std::abs(pace)});
	// The pace was read before UpdateSpeed, so it is the one the animator had until then.
	Go({way.x * walked * pace, -Body().CalculatedMaxFallSpeed(), way.z * walked * pace});
}

// Returns the speed for a steered hero and 0 for one who stands, after resetting his movement
// direction and Moving.
float SittingOnPillarMovementState::UpdateSpeed(const Vector3& direction, float speed)
{
	const bool isSteered = !Vector2Utility::IsZero(direction);
	_speed = isSteered ? speed : 0;
	const float pace = Clamp01(ShareOf(_speed, Unit.Movement().RunSpeed()));
	if (pace != 0 || Animator().MovementSpeed() != 0)
	{
		Animator().SetMovementSpeed(pace);
		// A standing hero needs the full animator speed, because 0 would freeze his idle
		// animation.
		Animator().SetAnimatorSpeed(pace == 0 ? 1 : pace);
	}
	if (isSteered && _speed > 0)
		return _speed;
	Animator().SetMovementDirection(Vector2::Zero);
	// In the air the velocity is kept, or the reset would cut off his fall.
	if (State().IsOnGround())
		Body().SetVelocity(Vector3::Zero);
	Attributes().TryRemove(UnitAttribute::Moving);
	return 0;
}

void SittingOnPillarMovementState::Go(const Vector3& velocity)
{
	Body().SetVelocity(velocity);
	Body().ApplyVelocity(FrameTime());
}

// --- Crouching after a landing

void SittingCrouchMovementState::Enter()
{
	ShowPerch(_cameraManager, State());
	Body().SetVelocity(Vector3::Zero);
}

void SittingCrouchMovementState::Move(Vector2 moveDirection, Vector2, float speed)
{
	if (speed != 0 && (moveDirection.x != 0 || moveDirection.y != 0))
		Attributes().TryRemove(UnitAttribute::SittingAttributes);
}

void SittingCrouchMovementState::Exit()
{
	// Removed here as well, since the state may end without a move of the stick.
	Attributes().TryRemove(UnitAttribute::SittingAttributes);
	ResetWalkingSurface();
}

void OnPillarClearMovementState::Enter() { Attributes().TryRemove(UnitAttribute::SittingAttributes); }

} // namespace rooftop
