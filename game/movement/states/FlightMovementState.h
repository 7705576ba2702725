#pragma once

#include "base/events/Event.h"
#include "base/maths/Curve.h"
#include "game/movement/states/AbstractMovementState.h"
#include "game/units/AnimatorTriggerInfo.h"
#include "game/units/UnitChanges.h"

namespace rooftop {

class ICameraManager;
class IRotationInput;

// Speeds are metres a second. Curves "by speed" go from 0 to 1 at the top speed. The pitch is an angle in degrees: 0 is
// straight up, 90 level, 180 straight down.
struct FlightMovementSettings
{
	std::shared_ptr<const ActiveSkillModel> LiftForceSkillModel; // nothing asks for it: only a parachute has a lift button
	bool InvertPullControl = false;
	float RollTrailEffectChangeSpeed = 1;
	float TargetRoll = 25; // degrees in a turn
	float RollSpeed = 1;   // degrees a second
	float TurnSpeed = 0;   // degrees a second
	float Acceleration = 0;
	float MaxSpeed = 0;
	Curve GravityByAngle;
	Curve GravityByHorizontalVelocity;
	float DownForce = 0;
	Curve DownForceByAngle;
	Curve VerticalDirectionBySpeed; // 1: the unit climbs as steeply as it is steered, 0: it can only dive
	Curve InputPowerBySpeed;
	Curve AngleOfAttackByInput;     // by how far the stick is pulled
	Curve AnimationBySpeed;
	Curve AnimationTiltByAngle;
	float AnimationChangeSpeed = 1;
	Curve XAxisProgress;
	Vector2 HorizontalAnglesRange;     // the pitches that count as level
	float HorizontalVelocityScale = 0; // a long level flight slows down to so much of the top speed,
	float DurationToStartClampVelocity = 0; // after so many seconds,
	float VelocityNormalizeSpeed = 0;       // by so much each second
	float MinimalHorizontalSpeedOnStart = 0;

	DESCRIBED(FlightMovementSettings)
};

// The unit glides where it looks. The stick lets it climb, dive and turn.
class FlightMovementState final : public AbstractMovementState
{
public:
	FlightMovementState(IUnit& unit, std::shared_ptr<const FlightMovementSettings> settings, ICameraManager& cameraManager,
		const IRotationInput& rotationInput)
		: AbstractMovementState(unit), _settings(std::move(settings)), _cameraManager(cameraManager),
		  _rotationInput(rotationInput) {}

	void Enter() override;
	void Exit() override;

	DESCRIBED(FlightMovementState)

protected:
	void Move(Vector2, Vector2, float) override;

private:
	float Pitch() const;
	float ShareOfMaxSpeed(float speed) const { return ShareOf(speed, _settings->MaxSpeed); }
	Vector3 WantedDirection() const;
	Vector3 NextDirection(Vector3 wanted, float horizontalSpeed) const;
	Vector3 NextVelocity(float pitch, float horizontalSpeed) const;
	void ShowTrails(float bank);
	void Animate(float bank, const Vector3& velocity);

	std::shared_ptr<const FlightMovementSettings> _settings;
	ICameraManager& _cameraManager;
	const IRotationInput& _rotationInput;

	float _levelTime = 0; // seconds without a climb or a dive
	float _rightRoll = 0;
	float _leftRoll = 0;
	std::optional<Vector3> _keptVelocity; // kept while the game has switched the unit off
	Subscription _disabled;
	UnitChanges _changes;
};

struct FlightLandingMovementStateSettings
{
	List<std::shared_ptr<const ActiveSkillModel>> SkillsToResetCooldown = Empty;
	AnimatorTriggerInfo Landing;
	float SpeedDecrease = 0; // the share of its speed that the unit keeps

	DESCRIBED(FlightLandingMovementStateSettings)
};

// The landing after a flight.
class FlightLandingMovementState final : public AbstractMovementState
{
public:
	FlightLandingMovementState(IUnit& unit, std::shared_ptr<const FlightLandingMovementStateSettings> settings)
		: AbstractMovementState(unit), _settings(std::move(settings)) {}

	void Enter() override;
	void Exit() override;
	void OnFixedUpdate() override;

	DESCRIBED(FlightLandingMovementState)

protected:
	void Move(Vector2, Vector2, float) override;

private:
	std::shared_ptr<const FlightLandingMovementStateSettings> _settings;
	double _exitTime = 0;
};

} // namespace rooftop
