/*
 * Carries a unit along a wall and picks the moment and direction in which it leaves. On each call
 * `Move` first tries the jumps that the stored button states ask for, then brings the run speed
 * towards its target, turns the stick into a direction on the wall and lets `UpdatePosition` place
 * the body. The wall is probed anew on the way, and where it ends the probing itself asks for a
 * jump. All jumps go through `ExecuteJump`, whose success sets `_jumpStarted`; after that `Move`
 * does nothing until `Enter` clears it.
 */
#include "game/movement/states/WallRunningMovementStates.h"

#include "base/Log.h"
#include "engine/cameras/Camera.h"
#include "engine/physics/CharacterController.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/combat/ICombatManager.h"
#include "game/core/GameTime.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IObstaclesDetector.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/InputStates.h"
#include "game/movement/MovementStats.h"
#include "game/skills/ActiveSkillExtensions.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/ISkillTaskManager.h"
#include "game/skills/SkillModel.h"
#include "game/skills/SkillParameters.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/SkillLaunchStatus.h"
#include "game/units/UnitAttribute.h"
#include "studio/maths/CameraUtility.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

DESCRIBE(BeginWallRunningMovementStateSettings, BeginWallRunningSkill)
DESCRIBE(WallRunningMovementStateSettings, SkillsToResetCooldown, WallRunSkillExecutor, WebZipSkillExecutor,
	JumpSkillExecutor, LockDirection, UnlockDirectionDuration, UnlockDirectionPattern, RunSpeed, MovementFriction,
	MovementAcceleration, JumpByReleaseWebSwingButton, EnableLongRoofJump, RoofEdgeDistance, JumpWebDistance,
	MaxSurfaceInclinationAngle, WebSwingSkill, JumpAwaySkill, JumpAwayWebSkill, SimplyJumpWebSkill, DisableWebSkills,
	UseCameraRayForJump, MinimalAngleForBackflip, MaxAngleToJumpOnRoof, MinimalJumpOutY, MinimalJumpOutOnRoofNormal,
	MinimalJumpOutNormal, CameraForwardUpdateSpeed, MinimalCameraForwardDlt, WallOffset, StopMovementSpeed)
DESCRIBE_INTERFACE(BeginWallRunningMovementState)
DESCRIBE_INTERFACE(WallRunningMovementState)

void WallRunningMovementStateSettings::Check()
{
	// With a roof distance of 10, a web jump of 6 is cut to 5, while one of 4 stays.
	if (RoofEdgeDistance <= 2 * JumpWebDistance)
		JumpWebDistance = RoofEdgeDistance / 2;
}

// The skill's family, or an empty text if there is no skill.
static std::string_view FamilyOf(const std::shared_ptr<const ActiveSkillModel>& skill)
{
	// The view doesn't own its text, so it must not outlive the model.
	return skill ? std::string_view(skill->SkillFamily) : std::string_view();
}

// --- Onto the wall

BeginWallRunningMovementState::BeginWallRunningMovementState(
	IUnit& unit, std::shared_ptr<const BeginWallRunningMovementStateSettings> settings)
	: AbstractMovementState(unit), _settings(std::move(settings))
{
	AddSkill(_settings->BeginWallRunningSkill);
}

void BeginWallRunningMovementState::Enter()
{
	// Interrupting comes first, or it would also stop the skill started below. Without a skill
	// only the interrupting is done.
	IActiveSkillsManager& skills = Unit.CombatManager().ActiveSkills();
	skills.InterruptAll();
	if (_settings->BeginWallRunningSkill)
		skills.Use(*_settings->BeginWallRunningSkill);
}

// --- Along the wall

WallRunningMovementState::WallRunningMovementState(IUnit& unit,
	std::shared_ptr<const WallRunningMovementStateSettings> settings, IInputManager& inputs, ICameraManager& cameraManager)
	: AbstractMovementState(unit), _settings(std::move(settings)), _inputs(inputs), _cameraManager(cameraManager)
{
	AddSkill(_settings->JumpAwaySkill);
	AddSkill(_settings->JumpAwayWebSkill);
	AddSkill(_settings->SimplyJumpWebSkill);
}

void WallRunningMovementState::Enter()
{
	_changes.PassThroughDecor();
	ResetWalkingSurface();
	_stateRunningDuration = 0;
	// The flag is still set from the last jump. If it stayed so, `Move` would return at once.
	_jumpStarted = false;
	_cameraForward = Vector2Utility::ToHorizontalVector2(CameraLook());
	Attributes().TryRemove(UnitAttribute::BeginWallRunningFromGround);

	InputStates& buttons = _inputs.States();
	// The subscription below tells only of changes, so the buttons that are already down must be
	// read here.
	_webSwingButtonState = buttons.GetActionState(FamilyOf(_settings->WallRunSkillExecutor)).State();
	_webZipButtonState = buttons.GetActionState(FamilyOf(_settings->WebZipSkillExecutor)).State();
	// Decided once, on arrival: a button pressed later doesn't switch this visit to jumping by
	// release.
	_jumpsByRelease = _webSwingButtonState == ButtonState::Hold && _settings->JumpByReleaseWebSwingButton;
	_buttons = buttons.OnSetState.Subscribe(
		[this](std::string_view action, ButtonState state, float) { OnButtonChangeState(action, state); });

	Animator().SetAnimatorFloat("WallRunSpeed", 1);
	Animator().SetAnimatorBool("IsWallRunning", true);
	Animator().ToggleTrigger("ForceWallRun");
	// He starts with the speed he brings along, and `Move` then evens it out towards `RunSpeed`.
	_cachedSpeed = Body().Velocity();
	_moveDirection = _cachedSpeed.Normalized();
	_runSpeed = _cachedSpeed.Length();
	_cameraManager.SetCamera(CameraType::GameClimb);
	// Entries are dereferenced untested, so the list must hold no null pointers.
	for (const auto& skill : _settings->SkillsToResetCooldown)
		Unit.CombatManager().ActiveSkills().Get(*skill).Reset();
}

void WallRunningMovementState::Exit()
{
	_changes.TakeBack();
	// The callback captures this state, so the subscription is kept only between `Enter` and
	// `Exit`.
	_buttons = {};
	Animator().SetAnimatorBool("IsWallRunning", false);
	Animator().ResetTrigger("ForceWallRun");
	Animator().SetAnimatorFloat("WallRunSpeed", 0);
}

void WallRunningMovementState::Move(Vector2, Vector2, float)
{
	// The order counts: once a zip jump has started, the swing is no longer tried. A frame without
	// time neither moves him nor starts a jump here.
	if (_jumpStarted || IsMovedBySkill(Unit) || FrameTime() == 0 || TryJumpByZip() || TryJumpBySwing())
		return;
	// At speed 12 with a `RunSpeed` of 8 and a friction of 4, half a second brings him to 10.
	const float change = _runSpeed < _settings->RunSpeed ? _settings->MovementAcceleration : _settings->MovementFriction;
	_runSpeed = MoveTowards(_runSpeed, _settings->RunSpeed, change * FrameTime());

	const Vector2 stick = CameraUtility::ConvertToCameraDirection(_inputs.Input().Value(), CameraForward());
	const Vector3 velocity = UpdatePosition(Vector2Utility::ToVector3(stick).Normalized());
	// `UpdatePosition` may have started a jump, and its zero velocity must not overwrite what the
	// jump does with the body.
	if (_jumpStarted)
		return;
	_cachedSpeed = velocity;
	Body().SetVelocity(velocity);
	Animator().SetAnimatorFloat("WallRunSpeed", ShareOf(velocity.Length(), _runSpeed));
	// At rest the last direction is kept, because the probes for corners and obstacles need one to
	// look along.
	if (velocity.Length() > 0)
		_moveDirection = velocity.Normalized();
	_stateRunningDuration += FrameTime();
}

Vector3 WallRunningMovementState::CameraLook() const
{
	// Without a main camera the body's own forward stands in, so callers needn't test for it.
	const Camera* camera = _cameraManager.MainCamera();
	return camera ? camera->Object().Forward() : Body().Forward();
}

// While the stick is held, it leads the same way even if the camera swings round. Turns by the player count slowly.
Vector2 WallRunningMovementState::CameraForward()
{
	const Vector2 now = Vector2Utility::ToHorizontalVector2(CameraLook());
	// With the stick at rest nothing can be steered wrongly, so the camera's direction is taken
	// over at once.
	if (Vector2Utility::IsZero(_inputs.Input().Value()))
		return _cameraForward = now;
	const Vector2 way = now - _cameraForward;
	if (_cameraManager.IsControlledByJoystick && way.Length() > _settings->MinimalCameraForwardDlt)
	{
		// At 0.2 a second, a frame of 0.05 seconds closes 0.01 of the gap. The last step lands
		// exactly on the camera's direction instead of passing it.
		const float step = _settings->CameraForwardUpdateSpeed * FrameTime();
		_cameraForward = way.Length() <= step ? now : _cameraForward + way.Normalized() * step;
	}
	return _cameraForward;
}

// --- Where the wall leads

std::optional<CastHit> WallRunningMovementState::FollowWall()
{
	const IObstaclesDetector& detector = Unit.Detector();
	const Vector3 forward = Body().Forward();
	const float radius = Body().Radius();
	// Looks straight into the wall over three body radii. If nothing is there, he has already run
	// past the end.
	const auto wall = detector.HasSurface(Vector3::Zero, forward, 3 * radius);
	if (!wall)
	{
		RequestJump(JumpOff::PastTheEnd);
		return {};
	}
	if (detector.IsSurfaceOnWallDetected(_moveDirection, forward, forward * (-2 * radius)))
		return wall;

	// The wall ends ahead. There may be another one around the corner, or a roof.
	const auto corner = detector.IsSurfaceOnWallDetected(_moveDirection, -_moveDirection, forward * (3 * radius));
	// A normal 10 degrees from upright counts as a roof under the default limit of 40; that of an
	// upright wall, at 90, doesn't. Round a corner he goes on only while the camera looks towards
	// the new face: straight at it is 0 degrees, and from the limit on he jumps off. On going
	// round, the wall in front of him is returned, not the corner.
	if (corner && Angle(Vector3::Up, corner->Normal) <= _settings->MaxAngleToJumpOnRoof)
		RequestRoofJump();
	else if (!corner || Angle(CameraLook(), -corner->Normal) >= _settings->MaxSurfaceInclinationAngle)
		RequestJump(JumpOff::AtTheEnd);
	else
		return wall;
	return {};
}

void WallRunningMovementState::TurnToWall(const Vector3& normal)
{
	if (normal == _cachedWallNormal)
		return;
	_cachedWallNormal = normal;
	// Facing into the wall is a rule the jumps rely on: they take the reversed forward as the
	// wall's normal.
	Body().SetForward(-normal);
	_cameraForward = Vector2Utility::ToHorizontalVector2(CameraLook());
}

// How far the hero must step away from the wall to pass over what stands out of it.
Vector3 WallRunningMovementState::StepOut(const Vector3& wall) const
{
	const Vector3 forward = Body().Forward();
	const Vector3 way = ProjectOnPlane(_moveDirection, forward).Normalized();
	// The flatter the run, the farther the probe reaches, up to double. With a radius of 0.5 and a
	// height of 1.5 that is 2 metres straight up, and 4 at 60 degrees from upright, sideways or
	// downwards.
	const float steep = Cos(Angle(way, Vector3::Up) / DegreesPerRadian);
	const float reach = std::min(steep > 0 ? 1 / steep : 2, 2.0f) * (Body().Radius() + Body().Height());
	const Vector3 offset = Body().CharacterController().Center + forward * Body().Radius();
	const auto obstacle = Unit.Detector().HasSurface(offset, way, reach);
	// Only the depth along forward counts. If forward is +z, the wall at z 5 and the obstacle at z
	// 4.7, the step is 0.3 towards -z, away from the wall.
	return obstacle ? Project(obstacle->Point, forward) - Project(wall, forward) : Vector3::Zero;
}

// Moves the hero, and returns his velocity.
Vector3 WallRunningMovementState::UpdatePosition(const Vector3& stick)
{
	const Vector3 forward = Body().Forward();
	const auto wall = FollowWall();
	if (!wall)
		return Vector3::Zero;
	TurnToWall(wall->Normal);
	// With an offset of 0.4 and a radius of 0.5 he is held 0.9 metres off the wall's point, plus
	// the step over an obstacle. Measuring from the wall each time keeps errors in the distance
	// from adding up.
	const Vector3 anchor = wall->Point - forward * (_settings->WallOffset + Body().Radius()) + StepOut(wall->Point);

	if (_runSpeed == 0 || Vector2Utility::IsZero(stick))
	{
		_cachedSpeed = ProjectOnPlane(_cachedSpeed, wall->Normal);
		const Vector3 rest = MoveTowards(_cachedSpeed, Vector3::Zero, _settings->StopMovementSpeed * FrameTime());
		Body().MoveTo(anchor + rest);
		return rest;
	}
	const Vector3 velocity = StickOnWall(stick, wall->Normal) * _runSpeed;
	// Gives 0 for straight up, 1 or -1 for sideways, and a size of 2 for straight down.
	Animator().SetAnimatorFloat("WallRunDirection", SignedAngle(Vector3::Up, velocity, wall->Normal) / 90);
	Body().ForceMoveTo(anchor + velocity * FrameTime());
	return velocity;
}

// A stick that points to the wall leads up, one that points along it leads along, and one that points away does nothing.
Vector3 WallRunningMovementState::StickOnWall(const Vector3& stick, const Vector3& normal) const
{
	// The test of the duration also keeps the division below from dividing by zero.
	const bool isLocked = _settings->LockDirection && _settings->UnlockDirectionDuration > 0;
	const float weight = isLocked
		? _settings->UnlockDirectionPattern.Evaluate(_stateRunningDuration / _settings->UnlockDirectionDuration)
		: 1;
	// The turn that lays the normal downwards makes "into the wall" point up: with the normal at
	// -z, a stick of +z becomes +y. A stick of -z becomes -y, which the clamp removes.
	Vector3 turned = Quaternion::FromTo(normal, -Vector3::Up) * stick;
	turned.y = Clamp01(turned.y);
	// At a weight of 0.25 the stick counts a quarter and the present direction three quarters. The
	// projection drops what would lead into or off the wall.
	return ProjectOnPlane(turned * weight + _cachedSpeed.Normalized() * (1 - weight), normal).Normalized();
}

// --- Leaving the wall

void WallRunningMovementState::OnButtonChangeState(std::string_view action, ButtonState state)
{
	// A jump is asked for right here, while zip and swing only store their state for the next
	// `Move`. The swing's state changes only if the wall run and the swing share one family.
	if (_settings->JumpSkillExecutor && action == FamilyOf(_settings->JumpSkillExecutor))
	{
		if (state == ButtonState::Press) // he may still hold the one that brought him here
			RequestJump(JumpOff::ByJump);
	}
	else if (action == FamilyOf(_settings->WebZipSkillExecutor))
		_webZipButtonState = state;
	else if (action == FamilyOf(_settings->WallRunSkillExecutor) && action == FamilyOf(_settings->WebSwingSkill))
		_webSwingButtonState = state;
}

bool WallRunningMovementState::TryJumpBySwing()
{
	// A hero who came holding the button jumps as soon as it is no longer held. Otherwise a fresh
	// press is needed, and holding on does nothing.
	const bool isWanted = _jumpsByRelease ? _webSwingButtonState != ButtonState::Hold : _webSwingButtonState == ButtonState::Press;
	if (isWanted)
		RequestJump(JumpOff::BySwing);
	// After a refusal `Move` carries on, and asks again next time if the button state is
	// unchanged.
	return isWanted && _jumpStarted;
}

bool WallRunningMovementState::TryJumpByZip()
{
	const bool isWanted = _webZipButtonState == ButtonState::Press || _webZipButtonState == ButtonState::Tap
		|| _webZipButtonState == ButtonState::Hold;
	if (!isWanted || !CanJumpByWeb())
		return false;
	const Vector3 forward = Body().Forward();
	const float radius = Body().Radius();
	SkillParameters jump;
	jump.Normal = -forward;
	// If the wall is still there at `RoofEdgeDistance` above him, no roof is near, so the web only
	// takes him up the wall. Since `Check` limits that jump to half the distance, its goal lies
	// below the probed height.
	if (Unit.Detector().HasSurface(forward * radius + Vector3::Up * _settings->RoofEdgeDistance, forward, 2 * radius))
	{
		jump.Point = Body().Position() + Vector3::Up * _settings->JumpWebDistance;
		return ExecuteJump(_settings->SimplyJumpWebSkill, jump);
	}
	jump.Point = FindRoof();
	if (!jump.Point)
		return false;
	Log::Current().Write(LogType::Log, "Roof web jump", Body().Transform().Path());
	return ExecuteJump(_settings->JumpAwayWebSkill, jump);
}

// Where there is nothing to zip to, a web takes him up the wall or onto the roof, unless he runs aside or down.
bool WallRunningMovementState::CanJumpByWeb() const
{
	if (!_settings->EnableLongRoofJump || _settings->DisableWebSkills || !_settings->WebZipSkillExecutor)
		return false;
	// Below 0.0001 metres a second there is no useful direction, so a hero at rest passes the
	// angle test.
	const Vector3 velocity = Body().Velocity();
	if (velocity.SquaredLength() > 1e-8f && Angle(velocity, Vector3::Up) > _settings->MaxAngleToJumpOnRoof)
		return false;
	IActiveSkill& zip = Unit.CombatManager().ActiveSkills().Get(*_settings->WebZipSkillExecutor);
	return !zip.IsAvailable(zip.Family(), _webSwingButtonState);
}

// Where the wall ends above him, if he can stand there and nothing hangs over him.
std::optional<Vector3> WallRunningMovementState::FindRoof() const
{
	const Vector3 place = Body().Position();
	const float edge = _settings->RoofEdgeDistance;
	const auto roof = Unit.Detector().HasSurfaceUnderEdge(place, edge);
	// The roof must be tested first, as its normal is read next.
	if (!roof || Angle(roof->Normal, Vector3::Up) > _settings->MaxAngleToJumpOnRoof
		|| Unit.Detector().HasCeiling(Body().ColliderCenter(), edge))
		return std::nullopt;
	// From (2, 5, 3) below a roof at height 9, he is sent to (2, 9, 3), straight above himself.
	return Vector3(place.x, roof->Point.y, place.z);
}

void WallRunningMovementState::RequestJump(JumpOff reason)
{
	const SkillParameters jump = GetJumpOutData(reason);
	if (ExecuteJump(_settings->JumpAwaySkill, jump))
	{
		// Wings carry him where he looks. Who flips looks at the wall, so he falls.
		if (jump.IsBackflip)
			Attributes().TryRemove(UnitAttribute::GlidingInAir);
		else
			Attributes().TryApply(UnitAttribute::GlidingInAir);
	}
	// The jump was refused: the hero runs on, or falls if there is no wall any more.
	else if (reason == JumpOff::PastTheEnd || reason == JumpOff::AtTheEnd)
		Attributes().TryRemove(UnitAttribute::WallRunning);
}

void WallRunningMovementState::RequestRoofJump()
{
	const Vector3 way = Body().Velocity().Normalized();
	SkillParameters parameters;
	// With a minimum of 0.5, a rise of 0.2 becomes 0.5, and a descent of -0.8 becomes a rise of
	// 0.8. The inner minimum keeps the lower bound from exceeding 1, which `std::clamp` doesn't
	// allow. Forward is added to push him over the edge.
	parameters.Direction = (Vector3(way.x, std::clamp(std::abs(way.y), std::min(_settings->MinimalJumpOutY, 1.0f), 1.0f), way.z)
		+ Body().Forward() * _settings->MinimalJumpOutOnRoofNormal).Normalized();
	parameters.IsOntoRoof = true;
	Attributes().TryRemove(UnitAttribute::GlidingInAir);
	if (!ExecuteJump(_settings->JumpAwaySkill, parameters))
		Attributes().TryRemove(UnitAttribute::WallRunning);
}

bool WallRunningMovementState::ExecuteJump(
	const std::shared_ptr<const ActiveSkillModel>& skill, const SkillParameters& parameters)
{
	// Without a skill it gives up before anything is interrupted. Past this point running skills
	// are stopped even if the jump is then refused.
	if (!skill)
		return false;
	ICombatManager& combat = Unit.CombatManager();
	combat.ActiveSkills().InterruptAll();
	const SkillLaunchStatus launch =
		combat.SkillTaskManager().StartSkill(combat.ActiveSkills().Get(*skill), ButtonState::None, parameters);
	_jumpStarted = launch == SkillLaunchStatus::Success;
	return _jumpStarted;
}

SkillParameters WallRunningMovementState::GetJumpOutData(JumpOff reason) const
{
	const Vector3 normal = -Body().Forward();
	const float out = _settings->MinimalJumpOutNormal, up = _settings->MinimalJumpOutY;
	SkillParameters jump;
	if (const Camera* camera = _cameraManager.MainCamera(); camera && _settings->UseCameraRayForJump)
	{
		// The ray from the camera to the hero bounces off the wall: with the normal at -z, (0,
		// -0.6, 0.8) becomes (0, -0.6, -0.8), and its height is then made positive. A result that
		// doesn't lead away from the wall is replaced by one built from the normal. The reason
		// plays no part here, and there is no backflip.
		Vector3 way = Reflect((Body().Position() - camera->Object().Position()).Normalized(), normal).Normalized();
		way.y = std::clamp(std::abs(way.y), std::min(up, 1.0f), 1.0f);
		jump.Direction = (Dot(way, normal) > 0 ? way : normal * out + Vector3::Up * way.y).Normalized();
		return jump;
	}
	const Vector3 velocity = Body().Velocity(), way = velocity.Normalized();
	const bool isClimbing = Angle(Vector3::Up, velocity) <= _settings->MinimalAngleForBackflip;
	if (isClimbing && reason != JumpOff::PastTheEnd)
	{
		// Halfway between out and up. Only the jump button makes it a backflip.
		jump.Direction = (normal + Vector3::Up).Normalized();
		jump.IsBackflip = reason == JumpOff::ByJump;
		return jump;
	}
	// Past the end the push goes forward, over the place where the wall stopped; otherwise it goes
	// away from the wall. Running straight down with 0.5 out and at least 0.3 up gives 0.5 out and
	// 0.3 up before normalizing.
	Vector3 direction = way + normal * (reason == JumpOff::PastTheEnd ? -out : out);
	direction.y = std::max(direction.y, up);
	jump.Direction = direction.Normalized();
	return jump;
}

} // namespace rooftop
