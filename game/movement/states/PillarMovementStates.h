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
	bool BlockMovement = false;           // he stays until he is called away, or else until he has turned
	float RotationAnimationAngle = 0;     // degrees that the camera may look past him
	float RotationAnimationDuration = 0;  // seconds of a turn
	LayerMask WebHandleLayerMask;         // where he can perch
	float ZipEdgeJumpOffDistance = 0;     // metres within which there must be ground
	float ZipEdgeJumpOffMinAngle = 0;     // degrees between the stick and the ledge
	float SphereCastRadius = 0;

	DESCRIBED(SittingOnPillarStateSettings)
};

// Perches on top of something. He looks where the camera looks, walks along a ledge and steps off it.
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
	float AngleToLedge() const; // of the stick
	bool CanGetOff() const;
	Flow<> MoveToGround();
	void WalkAlongLedge(float speed);
	float UpdateSpeed(const Vector3& direction, float speed);
	void Go(const Vector3& velocity);

	ICameraManager& _cameraManager;
	std::shared_ptr<const SittingOnPillarStateSettings> _settings;

	std::optional<Vector3> _ledge; // its direction, if he can walk here
	double _rotationStopTime = 0;
	float _speed = 0;
	bool _isGetOffStarted = false;
	Flows _steppingOff;
};

// Sits where he landed until the player moves.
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

// Of heroes who don't perch: they get up at once.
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
