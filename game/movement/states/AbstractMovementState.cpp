/*
 * Carries what movement states share: the call into a state's own movement each update, access to
 * the unit's parts, and the tests and turns that several states need. OnUpdate reads the wanted
 * direction and speed from the unit's state and passes them to Move. The tests for climbing and
 * wall running announce success through attributes as well as their result. Wall running also
 * counts time in _startWallRunDelay from call to call.
 */
#include "game/movement/states/AbstractMovementState.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/core/GameTime.h"
#include "game/movement/IObstaclesDetector.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/MovementStats.h"
#include "game/movement/MovementUtility.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

static constexpr float JumpingDelay = 0.1f;    // seconds of a jump before it may end at a wall
static constexpr float FlatSurfaceAngle = 10;  // degrees; such a slope is no wall

void AbstractMovementState::OnUpdate()
{
	// Runs before the state is read, so what it changes there already counts for this move.
	OnBeforeMove();
	const IUnitState& state = State();
	Move(state.MoveDirection(), state.LookDirection(), state.MoveSpeed());
}

void AbstractMovementState::OnLightUpdate()
{
	const IUnitState& state = State();
	// Leaves out OnBeforeMove, so a state can't rely on that step here.
	LightMove(state.MoveDirection(), state.LookDirection(), state.MoveSpeed());
}

IUnitState& AbstractMovementState::State() const { return Unit.State(); }

IUnitAttributesState& AbstractMovementState::Attributes() const { return Unit.State().Attributes(); }

IUnitBody& AbstractMovementState::Body() const { return Unit.Body(); }

IUnitAnimator& AbstractMovementState::Animator() const { return Unit.Animator(); }

const UnitMovementSettings& AbstractMovementState::Settings() const { return Unit.Movement().Settings(); }

void AbstractMovementState::ResetLocomotion() const
{
	IUnitAnimator& animator = Animator();
	animator.SetMovementSpeed(0);
	animator.SetMovementDirection(Vector2::Zero);
	animator.SetTurnSpeed(0);
}

void AbstractMovementState::TrySetWalkingSurface() const
{
	const IUnitBody& body = Body();
	// Follows the body's own down, not the world's, so it also fits a tilted body. With height 1.8
	// and radius 0.3 the ray is 2.1 long and reaches past the feet. If it hits nothing, the former
	// surface stays.
	const Ray down{body.ColliderCenter(), -body.Transform().Up()};
	if (auto ground = Physics::Current().CastRay(down, body.Height() + body.Radius(), {Settings().WalkableLayer, false}))
		State().SetWalkingSurface(ground->Collider->Object());
}

void AbstractMovementState::ResetWalkingSurface() const { State().SetWalkingSurface({}); }

bool AbstractMovementState::TryStartClimbing()
{
	if (!Settings().Stats.EnableWallClimbing || !Unit.Detector().HasWallForward())
	{
		// The attribute is taken back here, so it doesn't outlast the wall.
		Attributes().TryRemove(UnitAttribute::FacingToWall);
		return false;
	}
	Attributes().TryApply(UnitAttribute::FacingToWall);
	Attributes().TryApply(UnitAttribute::BeginClimbing);
	// Speed from before would otherwise carry on into the climb.
	Body().SetVelocity(Vector3::Zero);
	return true;
}

// Has to be called once a frame while a start is possible, as each call that gets to the timer
// adds one frame time. It returns true on the call that begins the run.
bool AbstractMovementState::TryStartWallRunning(float maxAngleToWall, bool ignoreJoystick, float delay)
{
	if (Unit.Team() != UnitType::Player || !Settings().Stats.EnableWallRunning
		|| Attributes().Has(UnitAttribute::WallRunningDisabled))
		return false;

	const auto wall = Unit.Detector().IsAvailableWallRunning();
	if (!wall)
	{
		// Without a wall the waiting starts over, so time spent at one wall doesn't count for the
		// next.
		_startWallRunDelay = 0;
		return false;
	}
	if (!IsWalkable(*wall))
		return false;

	// The normal points out of the wall, so its opposite points into it.
	const Vector3 wallDirection = -wall->Normal;
	const Vector3 wanted = Vector2Utility::ToVector3(State().MoveDirection());
	// Unless the joystick is ignored, it has to push towards the wall within maxAngleToWall;
	// letting go or steering away starts the waiting over.
	if (!ignoreJoystick
		&& (wanted == Vector3::Zero || Dot(wanted, wallDirection) < 0 || Angle(wallDirection, wanted) > maxAngleToWall))
	{
		_startWallRunDelay = 0;
		return false;
	}

	_startWallRunDelay += FrameTime();
	// During the jump animation at least JumpingDelay has to pass: with frames of 0.04 s the timer
	// shows 0.04, 0.08 and 0.12, and the third call gets through even if the other delay is 0.
	if (_startWallRunDelay < GetStartWallRunningDelay(delay, maxAngleToWall, wallDirection)
		|| (Attributes().Has(UnitAttribute::PlayingJumpAnimation) && _startWallRunDelay < JumpingDelay))
		return false;

	// Measures the slope from level ground: a surface at 8 degrees is turned down, one at 11 can
	// be run on.
	if (Angle(Vector3::Up, wall->Normal) <= FlatSurfaceAngle)
	{
		Body().SetForward(Body().Forward());
		return false;
	}
	_startWallRunDelay = 0;
	Attributes().TryApply(UnitAttribute::BeginWallRunning);
	return true;
}

float AbstractMovementState::GetStartWallRunningDelay(
	float delay, float maxAngleToWall, const Vector3& wallDirection) const
{
	// The more squarely the body faces the wall, the shorter the wait. With a delay of 0.4 and a
	// limit of 60 degrees, facing 30 degrees off waits 0.2 s, and facing it exactly waits not at
	// all.
	return delay * Clamp01(ShareOf(Angle(Body().Forward(), wallDirection), maxAngleToWall));
}

// Changes nothing on the unit: it returns the wall to hang on, or nothing, and leaves the start to
// the caller.
std::optional<CastHit> AbstractMovementState::CanStartWallHanging(float maxAngleToWall) const
{
	if (Unit.Team() != UnitType::Player || Attributes().Has(UnitAttribute::WallRunningDisabled)
		|| Attributes().Has(UnitAttribute::WallHangingBlocked))
		return {};
	const auto wall = Unit.Detector().HasWallForwardForHanging();
	if (!wall || !IsWalkable(*wall))
		return {};
	const Vector3 forward = Body().Forward();
	// The dot product rules out a body that faces away, even if maxAngleToWall is above 90.
	const bool isFaced = Dot(forward, -wall->Normal) > 0 && Angle(forward, -wall->Normal) <= maxAngleToWall;
	return isFaced ? wall : std::nullopt;
}

void AbstractMovementState::TurnBodyTo(const Vector3& direction, float maxDegrees) const
{
	constexpr float Close = 0.001f; // directions that differ less, squared, count as the same
	SceneObject& body = Body().Transform();
	// For unit vectors the limit is about 1.8 degrees. A zero direction has nothing to look along,
	// so the body keeps its rotation.
	if ((direction - body.Forward()).SquaredLength() > Close && direction != Vector3::Zero)
		body.SetRotation(RotateTowards(body.Rotation(), Quaternion::Look(direction), maxDegrees));
}

float AbstractMovementState::LeanInto(const Vector3& direction, float straight, float roll, float maxDegrees) const
{
	SceneObject& body = Body().Transform();
	const float side = Dot(direction, body.Right());
	// With straight at 0.2, a side of 0.5 gives 1, -0.5 gives -1, and 0.1 gives 0, which brings
	// the body upright again.
	const float bank = std::abs(side) <= straight ? 0 : std::copysign(1.0f, side);
	const Vector3 angles = body.LocalRotation().ToEuler();
	const Quaternion leaning = Quaternion::FromEuler({angles.x, angles.y, -roll * bank});
	// Turns by maxDegrees at most, so a full lean takes repeated calls; the returned bank is the
	// side aimed for, not the lean reached.
	body.SetLocalRotation(RotateTowards(body.LocalRotation(), leaning, maxDegrees));
	return bank;
}

void AbstractMovementState::AddSkill(const std::shared_ptr<const ActiveSkillModel>& skillModel) const
{
	// A null model is passed over, so callers needn't test for a skill that isn't set.
	if (skillModel)
		Unit.CombatManager().ActiveSkills().Add(skillModel);
}

} // namespace rooftop
