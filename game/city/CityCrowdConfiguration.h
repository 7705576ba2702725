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
	float AngularSpeed = 240;                  // counts a quarter for whoever stands: he looks up in every fourth frame
	float CollisionRadius = 0.5f;
	Vector2 PossibleWalkDistance = {60, 100};  // to where he goes next
	float SampleRadius = 60;                   // how far from there he may find a pavement
	float DistanceToCompletePath = 1;          // he is there

	float ViewDistance = 5;                    // within which he greets the player
	float ViewAngle = 60;                      // to each side

	float PanicRadius = 7;                     // an enemy who is so near makes him run
	float LeavePanicRadius = 15;               // as far as this from him

	float NoticeRadius = 25;                   // within which he sees the player and his enemies fight
	Vector2 WatchRadius = {10, 20};            // he keeps so far from the fight, and goes to stand so far from the player
	float WinFightAnimationDuration = 5;       // he cheers

	float PlayerGroundCollisionStateDuration = 1; // he staggers when the player runs into him
	float PlayerAirCollisionStateDuration = 4;    // or falls onto him
	float PlayerCollisionHeight = 2;              // how near, above and beside him, that is

	DESCRIBED(CityCrowdUnitConfiguration)
};

struct CityCrowdConfiguration
{
	List<std::shared_ptr<const CityCrowdUnitConfiguration>> Units = Empty; // as many of each kind
	float BehaviourOptimizationDistance = 30;                              // nothing reads these two
	float BehaviourDisableUpdateDistance = 60;

	void Check() const;

	DESCRIBED(CityCrowdConfiguration)
};

} // namespace rooftop
