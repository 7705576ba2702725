/*
 * Turns a model's ranges and curves into the value for the moment, and rejects models that can't
 * be used. The getters divide what they are given by a configured limit, and the share picks a
 * place in a range or on a curve. Check keeps MaxSpeed and ExtraRotationDuration above 0, since
 * they are such divisors.
 */
#include "game/city/CarConfiguration.h"

#include "engine/assets/ContentRule.h"
#include "engine/audio/AudioClip.h"
#include "game/city/cars/CarController.h"

namespace rooftop {

DESCRIBE(CarConfiguration, Car, Type, IsMissionHandleType, Length, Clearance, Health, ExplosionEffect, MaxSpeed,
	TurnMaxSpeed, MoveAxeleration, StopAxeleration, DistanceToBreakSpeedOnTurn, StopForceProgression, RotationSpeed,
	RotationSpeedCurve, ExtraRotationSpeed, ExtraRotationSpeedCurve, ExtraRotationDuration, MinimalAngleForTurnSignal,
	ObstaclesLayers, RaycastDistance, RaySphereRadius, ObstacleRayLength, RayToObstacleAngle, MinimalDistanceToStop,
	MinimalStopDuration, ForceLeaveObstacleDelay, DurationObstacleLeave, EnemyDetectorRadius, ChangeLaneMinimalDelay,
	ChangeLaneMinimalDistanceToCrossroad, ChangeLaneFinalPointDistance, PursuedDistance, PursuedExtraSpeed,
	PursuedDistanceForExtraSpeed, PursuedSpeedProgression, WheelRadius, TurnSpeed, MaxDegreesWheelRotation, HornSound,
	HornSoundProbability, EngineSound)
RULE(CarConfiguration, Car, Needed())

float CarConfiguration::GetRaycastDistance(float speed) const
{
	// With a range of 5 to 25 and a MaxSpeed of 20, a speed of 10 is a share of 0.5 and looks 15
	// metres ahead.
	return Lerp(RaycastDistance.x, RaycastDistance.y, speed / MaxSpeed);
}

float CarConfiguration::GetRotationSpeed(float velocity) const
{
	// The curve bends the share first: where it gives 0.25, a range of 40 to 120 yields 60 degrees
	// a second.
	return Lerp(RotationSpeed.x, RotationSpeed.y, RotationSpeedCurve.Evaluate(velocity / MaxSpeed));
}

float CarConfiguration::GetExtraRotationSpeed(float moveDuration) const
{
	return Lerp(ExtraRotationSpeed.x, ExtraRotationSpeed.y,
		ExtraRotationSpeedCurve.Evaluate(moveDuration / ExtraRotationDuration));
}

float CarConfiguration::GetExtraPursuedSpeed(float accelerationDistance) const
{
	// Scales from 0 instead of between two ends: a curve value of 0.5 with a PursuedExtraSpeed of
	// 6 adds 3 metres a second.
	return PursuedSpeedProgression.Evaluate(accelerationDistance / PursuedDistanceForExtraSpeed) * PursuedExtraSpeed;
}

void CarConfiguration::Check() const
{
	// Asks for what must hold and negates it, so that a NaN is rejected too.
	if (!(MaxSpeed > 0 && TurnMaxSpeed > 0 && WheelRadius > 0 && ExtraRotationDuration > 0))
		throw FormatException("A car needs speeds, wheels and an ExtraRotationDuration above 0.");
	// CarStatus counts health below 1 as crashed, so 1 is the least that passes.
	if (Health < 1)
		throw FormatException("A car without health would never drive.");
}

} // namespace rooftop
