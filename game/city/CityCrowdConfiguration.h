#pragma once

#include "base/maths/Vector2.h"
#include "base/records/Describe.h"

namespace rooftop {

class CityCrowdUnit;

// A kind of passer-by. Distances are metres, times seconds, speeds metres a second, angles degrees.
struct CityCrowdUnitConfiguration
{
	std::shared_ptr<const CityCrowdUnit> Unit; // the template
	bool IsFemale = false;                     // moves like a woman

	float WalkSpeed = 1;
	float RunSpeed = 3;
	float AngularSpeed = 240;                  // only a quarter for somebody who stands, who is updated in every fourth frame
	float CollisionRadius = 0.5f;
	Vector2 PossibleWalkDistance = {60, 100};  // to where he goes next
	float SampleRadius = 60;                   // how far from there he may find a pavement
	float DistanceToCompletePath = 1;          // he counts as having arrived when he is so near

	float ViewDistance = 5;                    // within which he greets the player
	float ViewAngle = 60;                      // to each side

	float PanicRadius = 7;                     // an enemy who is so near makes him run
	float LeavePanicRadius = 15;               // he runs to a place that is so far from the enemy

	float NoticeRadius = 25;                   // within which he sees the player and his enemies fight
	Vector2 WatchRadius = {10, 20};            // he keeps so far from the fight, and goes to stand so far from the player
	float WinFightAnimationDuration = 5;       // seconds that he cheers

	float PlayerGroundCollisionStateDuration = 1; // seconds that he staggers when the player runs into him
	float PlayerAirCollisionStateDuration = 4;    // the same when the player falls onto him
	float PlayerCollisionHeight = 2;              // how near the player must be for that, above and beside him

	DESCRIBED(CityCrowdUnitConfiguration)
};

struct CityCrowdConfiguration
{
	List<std::shared_ptr<const CityCrowdUnitConfiguration>> Units = Empty; // there are as many of each kind
	float BehaviourOptimizationDistance = 30;                              // nothing reads these two
	float BehaviourDisableUpdateDistance = 60;

	void Check() const;

	DESCRIBED(CityCrowdConfiguration)
};

} // namespace rooftop
