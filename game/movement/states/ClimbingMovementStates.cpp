/*
 * Puts a unit on a wall by means of a skill and then lets it crawl there without gravity. A move
 * with a speed looks for the wall under the body, then for edges and obstacles ahead, and only
 * then turns the body flat against the wall and gives it a velocity: the way ahead plus a pull to
 * the wall. A climb ends when the Climbing attribute is removed; Exit gives gravity back and frees
 * the limbs.
 */
#include "game/movement/states/ClimbingMovementStates.h"

#include "base/Log.h"
#include "base/text/Format.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/core/GameTime.h"
#include "game/movement/IObstaclesDetector.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/MovementStats.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/skills/SkillParameters.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitIK.h"
#include "game/units/UnitAttribute.h"
#include "studio/maths/Vector2Utility.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(BeginClimbMoveStateSettings, BeginClimbSkill)
DESCRIBE(ClimbMoveStateSettings, Limbs, MaxClimbEdgeHeight, MinSurfaceChangeAngle, ClimbOnRoofSkill, ClimbOnSurfaceSkill)
DESCRIBE_INTERFACE(BeginClimbingMovementState)
DESCRIBE_INTERFACE(ClimbingMovementState)
DESCRIBE_INTERFACE(ClimbTransitionsMovementState)

BeginClimbingMovementState::BeginClimbingMovementState(
	IUnit& unit, std::shared_ptr<const BeginClimbMoveStateSettings> settings)
	: AbstractMovementState(unit), _settings(std::move(settings))
{
	// Enter fetches this skill from the unit's active skills, so it has to be added before the
	// state is first entered.
	AddSkill(_settings->BeginClimbSkill);
}

void BeginClimbingMovementState::Enter()
{
	if (_settings->BeginClimbSkill)
		Unit.CombatManager().ActiveSkills().Get(*_settings->BeginClimbSkill).Use(ButtonState::None, {});
}

ClimbingMovementState::ClimbingMovementState(IUnit& unit, std::shared_ptr<const ClimbMoveStateSettings> settings)
	: AbstractMovementState(unit), _settings(std::move(settings))
{
	AddSkill(_settings->ClimbOnRoofSkill);
	AddSkill(_settings->ClimbOnSurfaceSkill);
}

void ClimbingMovementState::Enter()
{
	// Otherwise the ground that last carried the unit would go on moving it on the wall.
	ResetWalkingSurface();
	Body().SetGravity(false);
	Animator().SetIsClimbing(true);
	if (IUnitIK* ik = Animator().IK())
		ik->SetEnable(true);
	// The handler captures this, so Exit drops the subscription; a later animation event would
	// otherwise still move the limbs.
	_animationEvents = Animator().AnimationEvent().Subscribe(
		[this](std::string_view event) { _settings->Limbs.Handle(Unit, event); });
}

void ClimbingMovementState::Exit()
{
	_animationEvents = {};
	Body().SetGravity(true);
	Animator().SetIsClimbing(false);
	if (IUnitIK* ik = Animator().IK())
	{
		ik->SetEnable(false);
		ik->FreeAllPositions();
	}
}

void ClimbingMovementState::Move(Vector2, Vector2 lookDirection, float speed)
{
	constexpr float ClimbingSpeed = 0.2f; // as a share of the run speed
	Animator().SetClimbSpeed(std::min(speed, 1.0f));
	// At rest neither wall nor edges are checked, so this method can't end the climb while the
	// unit stands still.
	if (speed != 0)
	{
		Body().SetVelocity(GetVelocity(Vector2Utility::ToVector3(lookDirection), speed * ClimbingSpeed));
		Body().ApplyVelocity(FrameTime());
		return;
	}
	for (IkGoal limb : {IkGoal::LeftFoot, IkGoal::LeftHand, IkGoal::RightFoot, IkGoal::RightHand})
		_settings->Limbs.Attach(Unit, limb, 1);
}

// A direction towards the wall leads up. The velocity also presses the unit to the wall.
Vector3 ClimbingMovementState::GetVelocity(const Vector3& direction, float speed)
{
	const auto wall = Unit.Detector().HasWallUnderBody();
	if (!wall)
	{
		Attributes().TryRemove(UnitAttribute::FacingToWall);
		StopClimbing("not found wall under body");
		return Vector3::Zero;
	}
	Attributes().TryApply(UnitAttribute::FacingToWall);
	// For an upright wall this turns the way into the wall to point up, and up to point along the
	// normal. StepOverEdge uses the same rotation, so there "down" means into the wall.
	const Quaternion toWall = Quaternion::FromTo(wall->Normal, -Vector3::Up);
	const Vector3 way = toWall * direction;
	if (IUnitIK* ik = Animator().IK())
		ik->LookDirection().Position = Body().Position() + way * 4;
	SceneObject& body = Body().Transform();
	const float turn = Settings().Stats.RotateClimbAcceleration * FrameTime();
	// Worked out here but set only if StepOverEdge lets the unit go on, so a stopped climb doesn't
	// turn the body.
	const Quaternion turned = RotateTowards(body.Rotation(), Quaternion::Look(way, wall->Normal), turn);
	const auto hold = StepOverEdge(*wall, toWall);
	if (!hold)
		return Vector3::Zero;
	// Has to come before Forward() is read, so that the speed goes along the new facing.
	body.SetRotation(turned);
	return *hold + body.Forward() * speed;
}

// The velocity that presses the unit to the wall, or lifts it over an edge. None where it can't go on.
std::optional<Vector3> ClimbingMovementState::StepOverEdge(const CastHit& wall, const Quaternion& toWall)
{
	constexpr float Flat = 0.01f; // metres
	const IObstaclesDetector& detector = Unit.Detector();
	// The distance in metres serves as a speed: 0.3 m from the wall gives 0.3 m/s towards it, and
	// the pull fades as the body closes in.
	const Vector3 pressure = toWall * (-Vector3::Up * Distance(wall.Point, Body().Position()));
	if (const auto edge = detector.HasEdgeForwardWhileClimbing())
	{
		// Positive for an edge that stands out from the wall, negative for one that falls back.
		const float height = Dot(edge->Point - wall.Point, wall.Normal);
		if (std::abs(height) <= Flat)
			return pressure;
		// Replaces the pressure: at an upright wall an edge 0.2 m out gives 0.22 m/s away from it,
		// one 0.2 m in gives 0.22 m/s towards it.
		if (std::abs(height) <= _settings->MaxClimbEdgeHeight)
			return toWall * (Vector3::Up * (1.1f * height));
		StopClimbing(Format("high edge {0}, {1}", std::abs(height), wall.Collider->Object().Name()));
		return {};
	}
	if (const auto ahead = detector.HasWallForwardClimbing())
	{
		StopClimbing(Format("wall forward {0}", ahead->Collider->Object().Name()));
		return {};
	}
	// Reached only with no edge and no wall ahead. The unit still gets the usual pressure in this
	// frame.
	if (const auto surface = detector.HasSurfaceUnderEdge(wall.Point))
		ClimbOnto(*surface);
	return pressure;
}

void ClimbingMovementState::StopClimbing(std::string_view reason) const
{
	Log::Current().Write(LogType::Log, Format("Stop climb reason: {0}", reason));
	Attributes().TryRemove(UnitAttribute::Climbing);
}

void ClimbingMovementState::ClimbOnto(const CastHit& surface) const
{
	constexpr float LevelAngle = 30; // degrees
	// A level roof has an angle of 0, an upright wall 90. A slope of 30 still counts as a roof;
	// one of 45 takes ClimbOnSurfaceSkill.
	const bool isRoof = Angle(Vector3::Up, surface.Normal) <= LevelAngle;
	const auto& skill = isRoof ? _settings->ClimbOnRoofSkill : _settings->ClimbOnSurfaceSkill;
	if (!skill)
		return;
	SkillParameters parameters;
	parameters.Point = surface.Point;
	parameters.Normal = surface.Normal;
	Unit.CombatManager().ActiveSkills().Get(*skill).Use(ButtonState::None, parameters);
}

} // namespace rooftop
