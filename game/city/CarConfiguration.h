#pragma once

#include "base/ids/PoolableElementId.h"
#include "base/maths/Curve.h"
#include "base/maths/Vector2.h"
#include "engine/scene/LayerMask.h"
#include "game/audio/SoundKey.h"
#include "game/city/CarType.h"

namespace rooftop {

class CarController;
struct AudioClip;

// A model of car. Lengths are metres, times seconds, speeds metres a second, angles degrees.
struct CarConfiguration
{
	std::shared_ptr<const CarController> Car; // its template
	CarType Type = CarType::Base;
	bool IsMissionHandleType = false;         // webs catch it from farther away, how far depends on the hero
	float Length = 4.4f;
	float Clearance = 0;                      // height of its object above the road
	int Health = 0;
	PoolableElementId ExplosionEffect{"bazookaHitEffect"}; // when its health runs out

	// How it drives.
	float MaxSpeed = 0;
	float TurnMaxSpeed = 0;                   // near and in turns, and while it parks
	float MoveAxeleration = 0;                // ordinary cars have half of both on a straight road, since they
	float StopAxeleration = 0;                // change their speed there only in every second frame
	float DistanceToBreakSpeedOnTurn = 0;
	Curve StopForceProgression;               // how much slower it is, by how far the player has stopped it
	Vector2 RotationSpeed;                    // degrees a second where the curve is 0, and where it is 1
	Curve RotationSpeedCurve;                 // by its share of the highest speed
	Vector2 ExtraRotationSpeed;
	Curve ExtraRotationSpeedCurve;            // by the share of the duration that it has driven straight on
	float ExtraRotationDuration = 1;
	float MinimalAngleForTurnSignal = 0;

	// What it sees.
	LayerMask ObstaclesLayers;                // also cars; without stop signals it drives through red
	Vector2 RaycastDistance;                  // how far ahead while it stands, and at the highest speed
	float RaySphereRadius = 0;
	float ObstacleRayLength = 0;              // to the side from which others may come while it turns
	float RayToObstacleAngle = 0;
	float MinimalDistanceToStop = 0;          // what is nearer stops it,
	float MinimalStopDuration = 0;            // for so long at least
	float ForceLeaveObstacleDelay = 0;        // somebody who blocks its turn for longer than this
	float DurationObstacleLeave = 0;          // is ignored for so long
	float EnemyDetectorRadius = 0;            // the ways of enemies who are nearer lead around it

	float ChangeLaneMinimalDelay = 0;         // between two changes
	float ChangeLaneMinimalDistanceToCrossroad = 0;
	float ChangeLaneFinalPointDistance = 0;   // metres that a change takes; 0 means most of the distance above

	// How it chases another car: nearer than the first distance it holds back, beyond the second it hurries.
	Vector2 PursuedDistance;
	float PursuedExtraSpeed = 0;
	float PursuedDistanceForExtraSpeed = 1;   // the curve ends so much farther away
	Curve PursuedSpeedProgression;

	float WheelRadius = 0;
	float TurnSpeed = 0;                      // how often a second the wheels could swing to the side
	float MaxDegreesWheelRotation = 0;

	SoundKey HornSound;
	float HornSoundProbability = 0;           // each time that it moves
	std::shared_ptr<const AudioClip> EngineSound;

	float GetRaycastDistance(float speed) const;
	float GetRotationSpeed(float velocity) const;
	float GetExtraRotationSpeed(float moveDuration) const;
	float GetExtraPursuedSpeed(float accelerationDistance) const;

	void Check() const;

	DESCRIBED(CarConfiguration)
};

} // namespace rooftop
