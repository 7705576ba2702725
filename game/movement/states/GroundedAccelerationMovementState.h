#pragma once

#include "base/maths/Curve.h"
#include "game/movement/states/AbstractGroundedMovementState.h"

namespace rooftop {

struct GroundedMovementSettings;

struct GroundedAccelerationMovementSettings
{
	float MaxSpeed = 0;                // metres a second, before the scale that all units share
	float AccelerationTime = 0;        // seconds from a run to that
	float FastAccelerationTime = 0;    // the same for who had been faster when it began
	float DeccelerationTime = 0;       // seconds to a stop
	float AngularSpeedSlowdown = 1;    // how much slower it turns,
	Curve AngularSpeedSlowdownCurve = Empty; // by the way from a run to the full speed

	DESCRIBED(GroundedAccelerationMovementSettings)
};

// Sprints where the body looks, and turns the more slowly the faster it is.
class GroundedAccelerationMovementState final : public AbstractGroundedMovementState
{
public:
	GroundedAccelerationMovementState(IUnit& unit, std::shared_ptr<const GroundedMovementSettings> movementSettings,
		std::shared_ptr<const GroundedAccelerationMovementSettings> acceleratedSettings, ICameraManager& cameraManager);

	void Enter() override;
	void Exit() override;
	void OnFixedUpdate() override { TrySetWalkingSurface(); }

	DESCRIBED(GroundedAccelerationMovementState)

protected:
	void Move(Vector2 moveDirection, Vector2 lookDirection, float speed) override;
	void UpdateCamera() override;

private:
	void UpdateCurrentSpeed(Vector2 moveDirection, Vector2 lookDirection);
	float GetAcceleration(float target) const;
	float GetTurnSpeed() const;
	float SprintShare() const;

	std::shared_ptr<const GroundedMovementSettings> _movementSettings;
	std::shared_ptr<const GroundedAccelerationMovementSettings> _acceleratedSettings;
	float _maxSpeed = 0;     // with the scale
	float _currentSpeed = 0;
	float _entrySpeed = 0;   // which it regains fast
};

} // namespace rooftop
