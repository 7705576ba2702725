#pragma once

#include "game/movement/states/AbstractGroundedMovementState.h"

#include <array>

namespace rooftop {

struct GroundedMovementSettings
{
	float ExitStateScaleVelocity = 0;  // how much of its speed a unit takes along when it leaves the ground
	float WallRunningMaxAngle = 60;    // degrees between the stick and a wall that it runs up
	float WallRunningStartDelay = 1;   // seconds until it runs up, at the widest angle
	float TimeUntilAccelerate = 0;     // seconds of running until it may sprint; below 0 it never does

	DESCRIBED(GroundedMovementSettings)
};

// Stands, walks and runs.
class GroundedMovementState final : public AbstractGroundedMovementState
{
public:
	GroundedMovementState(
		IUnit& unit, std::shared_ptr<const GroundedMovementSettings> settings, ICameraManager& cameraManager)
		: AbstractGroundedMovementState(unit, cameraManager), _settings(std::move(settings)) {}

	void Enter() override;
	void Exit() override;
	void OnFixedUpdate() override;

	DESCRIBED(GroundedMovementState)

protected:
	void Move(Vector2 moveDirection, Vector2 lookDirection, float speed) override;
	void LightMove(Vector2 moveDirection, Vector2 lookDirection, float speed) override;
	void UpdateCamera() override;

private:
	void Glide(float pace);
	float UpdateSpeed(Vector2 moveDirection, Vector2 lookDirection, float speed);
	void TryActivateRunAcceleration();
	void LookAtSkillTarget(Vector2& moveDirection, Vector2& lookDirection) const;

	std::shared_ptr<const GroundedMovementSettings> _settings;
	double _lastRestTime = 0; // in seconds, which also pass while the game is paused
};

} // namespace rooftop
