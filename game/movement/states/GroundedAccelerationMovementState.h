#pragma once

#include "game/movement/GroundedAccelerationMovementSettings.h"
#include "game/movement/states/AbstractGroundedMovementState.h"

namespace rooftop {

struct GroundedMovementSettings;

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
	float _maxSpeed = 0;     // metres a second, with `SpeedScale`
	float _currentSpeed = 0;
	float _entrySpeed = 0;   // the speed at the beginning, which the unit regains fast
};

} // namespace rooftop
