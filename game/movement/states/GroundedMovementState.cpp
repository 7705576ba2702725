/*
 * Drives a unit on the ground from the stick. Move may first redirect it towards a skill target,
 * then UpdateSpeed eases the speed cached in the unit's movement, and the result decides between
 * gliding to a stop and a steered step with a turn, animation and wall checks. The cached speed
 * outlives a frame, which lets a unit slow down after the stick is released. Running without a
 * rest leads to RunAccelerationReady, which Exit takes away again.
 */
#include "game/movement/states/GroundedMovementState.h"

#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/combat/ICombatManager.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/MovementStats.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/ISkillTarget.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"
#include "studio/maths/CameraUtility.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

DESCRIBE(GroundedMovementSettings, ExitStateScaleVelocity, WallRunningMaxAngle, WallRunningStartDelay, TimeUntilAccelerate)
DESCRIBE_INTERFACE(GroundedMovementState)

static const std::array EndedByGround = {UnitAttribute::ForceInBattle, UnitAttribute::FloatInAir,
	UnitAttribute::GlidingInAir, UnitAttribute::RunAccelerationReady};
static const std::array EndedWithRun = {
	UnitAttribute::MovingToWall, UnitAttribute::RunAccelerationReady, UnitAttribute::Moving};

static double Now() { return FrameLoop::Current().Time().UnscaledTime(); }

void GroundedMovementState::Enter()
{
	IUnitBody& body = Body();
	body.SetForward(body.Forward());
	// The wait for a sprint starts anew with each entry.
	_lastRestTime = Now();
	Attributes().TryRemove(EndedByGround);
	if (Attributes().Has(UnitAttribute::RestoreUnitLayerOnGroundHit)) // somebody ended his fall right above the ground
	{
		Attributes().TryRemove(UnitAttribute::RestoreUnitLayerOnGroundHit);
		RestoreLayer(Unit);
	}
	// A unit that lands at 9 with a walk speed of 3 begins at 3 and speeds up from there.
	Unit.Movement().SetCachedGroundedSpeed(std::min(body.HorizontalVelocity().Length(), Unit.Movement().WalkSpeed()));
	AlignBody();
	FollowBattleWithCamera();
}

void GroundedMovementState::UpdateCamera()
{
	if (!State().IsCinematicPlaying())
		CameraManager.SetCamera(State().InBattle().Value() ? CameraType::Battle : CameraType::Game);
}

void GroundedMovementState::Move(Vector2 moveDirection, Vector2 lookDirection, float speed)
{
	// UpdateSpeed holds the animator at 0 under BlockRunAnimation, so the pace is 1 then, or the
	// unit would stand still. Otherwise this is the pace from before UpdateSpeed sets the new one.
	const float pace = Attributes().Has(UnitAttribute::BlockRunAnimation) ? 1 : Animator().MovementSpeed();
	AlignBody();
	// May replace both directions, so it has to come before they are used for the speed, the turn
	// and the velocity.
	LookAtSkillTarget(moveDirection, lookDirection);

	speed = UpdateSpeed(moveDirection, lookDirection, speed);
	// Also true while the unit still slows down: Glide then moves it by the cached speed, and the
	// wait for a sprint starts over.
	if (speed == 0)
	{
		_lastRestTime = Now();
		Glide(pace);
		return;
	}
	if (TryStartWallRunning(_settings->WallRunningMaxAngle, false, _settings->WallRunningStartDelay))
	{
		Attributes().TryApply(UnitAttribute::BeginWallRunningFromGround);
		return;
	}
	Attributes().TryRemove(UnitAttribute::JustSpawned);
	Attributes().TryApply(UnitAttribute::Moving);
	TryActivateRunAcceleration();
	SetAnimatorRunState(speed);
	TurnBodyTo(Vector2Utility::ToVector3(lookDirection), Settings().Stats.RotateAcceleration * FrameTime());

	const Vector2 way = moveDirection * (pace * speed);
	const Vector3 velocity{way.x, -Body().CalculatedMaxFallSpeed(), way.y};
	SetAnimatorMoveDirection(lookDirection, velocity, std::abs(pace));
	ApplyVelocity(velocity);
	if (Settings().Stats.EnableWallClimbing)
		TryStartClimbing();
}

// Lets the unit slow down when nobody steers it.
void GroundedMovementState::Glide(float pace)
{
	const Vector3 run = Body().Forward() * (pace * Unit.Movement().CachedGroundedSpeed());
	ApplyVelocity(run - Vector3::Up * Body().CalculatedMaxFallSpeed());
}

// Moves the body without easing the speed, turning or setting the animator. The cached speed stays
// as it was, and Glide falls back on it when there is no input.
void GroundedMovementState::LightMove(Vector2 moveDirection, Vector2, float speed)
{
	const float pace = Animator().MovementSpeed();
	if (speed == 0 || Vector2Utility::IsZero(moveDirection))
	{
		_lastRestTime = Now();
		Glide(pace);
		return;
	}
	const Vector2 way = moveDirection * (pace * speed);
	ApplyVelocity({way.x, -Body().CalculatedMaxFallSpeed(), way.y});
}

// Returns 0 for a unit that isn't steered, even if it still slows down.
float GroundedMovementState::UpdateSpeed(Vector2 moveDirection, Vector2 lookDirection, float speed)
{
	IUnitMovement& movement = Unit.Movement();
	const bool isSteered = !Vector2Utility::IsZero(moveDirection);
	// A speed of 0 from the caller skips the easing and stops the unit at once, whereas a released
	// stick lets the speed fade.
	if (speed != 0)
	{
		const float last = movement.CachedGroundedSpeed();
		const float target = isSteered ? movement.SpeedScale() * speed : 0;
		const MovementStats& stats = Settings().Stats;
		const float acceleration = last < target ? stats.MovementSpeedAcceleration : stats.MovementSpeedFading;
		// From 4 towards 6 with an acceleration of 10, a frame of 0.02 seconds gives 4.2.
		speed = MoveTowards(last, target, acceleration * FrameTime());
	}
	movement.SetCachedGroundedSpeed(speed);

	IUnitAnimator& animator = Animator();
	const float pace = Clamp01(ShareOf(speed, movement.RunSpeed()));
	if (Attributes().Has(UnitAttribute::BlockRunAnimation))
		animator.SetMovementSpeed(0);
	else if (pace != 0 || animator.MovementSpeed() != 0)
		animator.SetMovementSpeed(pace);

	if (isSteered && !Vector2Utility::IsZero(lookDirection) && speed > 0)
		return speed;
	if (isSteered || !Vector2Utility::IsZero(animator.MovementDirection()))
		animator.SetMovementDirection({0, pace});
	Attributes().TryRemove(UnitAttribute::Moving);
	return 0;
}

void GroundedMovementState::TryActivateRunAcceleration()
{
	const float wait = _settings->TimeUntilAccelerate;
	// With a wait of 2 and a last rest at 10, the sprint is ready from 12 on. A wait of 0 makes it
	// ready on the first call.
	if (wait >= 0 && Now() - _lastRestTime >= wait)
		Attributes().TryApply(UnitAttribute::RunAccelerationReady);
}

// Whoever shoots webs while he runs looks at his target and goes where the stick leads.
void GroundedMovementState::LookAtSkillTarget(Vector2& moveDirection, Vector2& lookDirection) const
{
	if (!State().InBattle().Value())
		return;
	const IActiveSkill* skill = Unit.CombatManager().ActiveSkills().RunningSkill();
	// The skill is recognised by its type name alone, so this text must change along with that
	// name.
	const ISkillTarget* aim = skill && skill->TypeName() == "WebShotSkill" ? skill->SkillTarget() : nullptr;
	const SceneObject* target = aim ? aim->Target() : nullptr;
	if (!target)
		return;
	lookDirection = Vector2Utility::ToHorizontalVector2(target->Position() - Body().Position()).Normalized();
	// The way is built anew from the raw stick, and stays as it was passed if there is no camera.
	if (const IThirdPersonCamera* camera = CameraManager.PlayerCamera())
		moveDirection = CameraUtility::ConvertToCameraDirection(State().PureStickDirection(), camera->Forward());
}

void GroundedMovementState::OnFixedUpdate()
{
	if (Unit.Team() == UnitType::Player)
		TrySetWalkingSurface();
}

void GroundedMovementState::Exit()
{
	// Read before anything is reset, since it decides both the speed that is kept and whether the
	// way is forgotten.
	const bool sprints = State().ReadyToRunAcceleration();
	LeaveCamera();
	ResetWalkingSurface();
	// A sprint takes its entry speed from the body's velocity, so it gets the full one. Otherwise
	// a scale of 0.5 turns a speed of 6 into 3.
	Body().SetVelocity(Body().HorizontalVelocity() * (sprints ? 1 : _settings->ExitStateScaleVelocity));
	Attributes().TryRemove(EndedWithRun);
	if (!sprints)
		ForgetWay();
}

} // namespace rooftop
