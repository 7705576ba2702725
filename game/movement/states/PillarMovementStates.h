#pragma once

#include "base/maths/Vector3.h"
#include "engine/flow/Flows.h"
#include "engine/scene/LayerMask.h"
#include "game/movement/states/AbstractMovementState.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

class ICameraManager;

struct SittingOnPillarStateSettings
{
	AnimatorTriggerInfo IdleAnimation;
	bool BlockMovement = false;           // if false, the hero gets up again at once
	float RotateSpeed = 0;                // nothing asks for it: a turn is an animation
	float RotationAnimationAngle = 0;     // he turns when the camera looks this many degrees past him
	float RotationAnimationDuration = 0;  // seconds that a turn takes
	LayerMask WebHandleLayerMask;         // where he can perch
	float ZipEdgeJumpOffDistance = 0;     // he only steps off if there is ground within so many metres
	float ZipEdgeJumpOffMinAngle = 0;     // he only steps off if the stick leads so many degrees away from the ledge
	float SphereCastRadius = 0;

	DESCRIBED(SittingOnPillarStateSettings)
};

// The hero perches on top of something. He looks where the camera looks, walks along a ledge and steps off it.
class SittingOnPillarMovementState final : public AbstractMovementState
{
public:
	SittingOnPillarMovementState(
		IUnit& unit, ICameraManager& cameraManager, std::shared_ptr<const SittingOnPillarStateSettings> settings)
		: AbstractMovementState(unit), _cameraManager(cameraManager), _settings(std::move(settings)) {}

	void Enter() override;
	void Exit() override;

	DESCRIBED(SittingOnPillarMovementState)

protected:
	void Move(Vector2, Vector2, float speed) override;

private:
	void FindLedge();
	void TurnToCamera();
	Vector3 Stick() const;
	float AngleToLedge() const; // degrees between the stick and the ledge
	bool CanGetOff() const;
	Flow<> MoveToGround();
	void WalkAlongLedge(float speed);
	float UpdateSpeed(const Vector3& direction, float speed);
	void Go(const Vector3& velocity);

	ICameraManager& _cameraManager;
	std::shared_ptr<const SittingOnPillarStateSettings> _settings;

	std::optional<Vector3> _ledge; // the direction of the ledge, if there is one to walk along
	double _rotationStopTime = 0;
	float _speed = 0;
	bool _isGetOffStarted = false;
	Flows _steppingOff;
};

// The hero crouches where he landed, until the player moves.
class SittingCrouchMovementState final : public AbstractMovementState
{
public:
	SittingCrouchMovementState(IUnit& unit, ICameraManager& cameraManager)
		: AbstractMovementState(unit), _cameraManager(cameraManager) {}

	void Enter() override;
	void Exit() override;

	DESCRIBED(SittingCrouchMovementState)

protected:
	void Move(Vector2 moveDirection, Vector2, float speed) override;

private:
	ICameraManager& _cameraManager;
};

// For heroes who don't perch: they get up at once.
class OnPillarClearMovementState final : public AbstractMovementState
{
public:
	explicit OnPillarClearMovementState(IUnit& unit) : AbstractMovementState(unit) {}

	void Enter() override;
	void Exit() override {}

	DESCRIBED(OnPillarClearMovementState)

protected:
	void Move(Vector2, Vector2, float) override {}
};

} // namespace rooftop
