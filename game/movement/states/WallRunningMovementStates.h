#pragma once

#include "base/events/Event.h"
#include "base/maths/Curve.h"
#include "engine/physics/CastHit.h"
#include "game/movement/ButtonState.h"
#include "game/movement/states/AbstractMovementState.h"
#include "game/units/UnitChanges.h"

#include <string_view>

namespace rooftop {

class ICameraManager;
class IInputManager;
struct SkillParameters;

struct BeginWallRunningMovementStateSettings
{
	std::shared_ptr<const ActiveSkillModel> BeginWallRunningSkill;

	DESCRIBED(BeginWallRunningMovementStateSettings)
};

// A skill takes the hero onto the wall.
class BeginWallRunningMovementState final : public AbstractMovementState
{
public:
	BeginWallRunningMovementState(IUnit& unit, std::shared_ptr<const BeginWallRunningMovementStateSettings> settings);

	void Enter() override;
	void Exit() override {}

	DESCRIBED(BeginWallRunningMovementState)

protected:
	void Move(Vector2, Vector2, float) override {}

private:
	std::shared_ptr<const BeginWallRunningMovementStateSettings> _settings;
};

// Speeds are metres a second, angles degrees, distances metres.
struct WallRunningMovementStateSettings
{
	List<std::shared_ptr<const ActiveSkillModel>> SkillsToResetCooldown = Empty;

	// The buttons of these skills also work on a wall. The jump is optional.
	std::shared_ptr<const ActiveSkillModel> WallRunSkillExecutor;
	std::shared_ptr<const ActiveSkillModel> WebZipSkillExecutor;
	std::shared_ptr<const ActiveSkillModel> JumpSkillExecutor;

	bool LockDirection = false;        // if true, the stick counts more and more,
	float UnlockDirectionDuration = 0; // and in full after so many seconds
	Curve UnlockDirectionPattern;
	float RunSpeed = 0;
	float MovementFriction = 0;     // lost each second by a hero who is faster than `RunSpeed`
	float MovementAcceleration = 0; // won each second by a hero who is slower
	bool JumpByReleaseWebSwingButton = false; // if the button was held when he came, he jumps when it is let go
	bool EnableLongRoofJump = false;
	float RoofEdgeDistance = 0;     // how far above the hero a roof is looked for
	float JumpWebDistance = 0;
	float MaxSurfaceInclinationAngle = 100;
	std::shared_ptr<const ActiveSkillModel> WebSwingSkill;
	std::shared_ptr<const ActiveSkillModel> JumpAwaySkill;
	std::shared_ptr<const ActiveSkillModel> JumpAwayWebSkill;
	std::shared_ptr<const ActiveSkillModel> SimplyJumpWebSkill;
	bool DisableWebSkills = false;
	bool UseCameraRayForJump = false;
	float MinimalAngleForBackflip = 0;
	float MaxAngleToJumpOnRoof = 40;
	float MinimalJumpOutY = 0;
	float MinimalJumpOutOnRoofNormal = 0;
	float MinimalJumpOutNormal = 0;
	float CameraForwardUpdateSpeed = 0.2f;
	float MinimalCameraForwardDlt = 0.02f;
	float WallOffset = 0.4f;
	float StopMovementSpeed = 0.02f; // lost in each second while the stick is at rest

	void Check(); // keeps `JumpWebDistance` within half of `RoofEdgeDistance`

	DESCRIBED(WallRunningMovementStateSettings)
};

// Runs along the face of a house, around its corners, and jumps off where it ends.
class WallRunningMovementState final : public AbstractMovementState
{
public:
	WallRunningMovementState(IUnit& unit, std::shared_ptr<const WallRunningMovementStateSettings> settings,
		IInputManager& inputs, ICameraManager& cameraManager);

	void Enter() override;
	void Exit() override;

	DESCRIBED(WallRunningMovementState)

protected:
	void Move(Vector2, Vector2, float) override;

private:
	// Why the hero leaves the wall. He jumps away from it, unless he has already run past its end.
	enum class JumpOff
	{
		PastTheEnd, // there is no wall in front of him any more
		AtTheEnd,
		BySwing,
		ByJump,
	};

	Vector3 CameraLook() const;
	Vector2 CameraForward();
	Vector3 StickOnWall(const Vector3& stick, const Vector3& normal) const;
	std::optional<CastHit> FollowWall(); // nothing if the wall has ended: then he jumps
	void TurnToWall(const Vector3& normal);
	Vector3 StepOut(const Vector3& wall) const;
	Vector3 UpdatePosition(const Vector3& stick);

	void OnButtonChangeState(std::string_view action, ButtonState state);
	bool TryJumpBySwing();
	bool TryJumpByZip();
	bool CanJumpByWeb() const;
	std::optional<Vector3> FindRoof() const;
	void RequestJump(JumpOff reason);
	void RequestRoofJump();
	bool ExecuteJump(const std::shared_ptr<const ActiveSkillModel>& skill, const SkillParameters& parameters);
	SkillParameters GetJumpOutData(JumpOff reason) const;

	std::shared_ptr<const WallRunningMovementStateSettings> _settings;
	IInputManager& _inputs;
	ICameraManager& _cameraManager;

	Vector2 _cameraForward;        // the direction in which the stick's "up" leads
	bool _jumpStarted = false;
	float _stateRunningDuration = 0;
	bool _jumpsByRelease = false;  // whether he jumps when the swing button is let go, or else when it is pressed
	ButtonState _webSwingButtonState = ButtonState::None;
	ButtonState _webZipButtonState = ButtonState::None;
	Vector3 _cachedSpeed;
	Vector3 _cachedWallNormal;
	Vector3 _moveDirection;        // of length 1
	float _runSpeed = 0;
	Subscription _buttons;
	UnitChanges _changes;
};

} // namespace rooftop
