/*
 * Lists the fields of the crowd and of its kinds of passers-by, marks a kind's template as needed,
 * and rejects a crowd without kinds.
 */
#include "game/city/CityCrowdConfiguration.h"

#include "base/Errors.h"
#include "engine/assets/ContentRule.h"
#include "game/city/pedestrians/CityCrowdUnit.h"

namespace rooftop {

DESCRIBE(CityCrowdUnitConfiguration, Unit, IsFemale, WalkSpeed, RunSpeed, AngularSpeed, CollisionRadius,
	PossibleWalkDistance, SampleRadius, DistanceToCompletePath, ViewDistance, ViewAngle, PanicRadius, LeavePanicRadius,
	NoticeRadius, WatchRadius, WinFightAnimationDuration, PlayerGroundCollisionStateDuration,
	PlayerAirCollisionStateDuration, PlayerCollisionHeight)
RULE(CityCrowdUnitConfiguration, Unit, Needed())
DESCRIBE(CityCrowdConfiguration, Units, BehaviourOptimizationDistance, BehaviourDisableUpdateDistance)

void CityCrowdConfiguration::Check() const
{
	// Units starts out empty, so settings that never fill it throw here just like those that give
	// an empty list.
	if (Units.IsEmpty())
		throw ConfigurationException("The streets need somebody who walks there: Units is empty.");
}

} // namespace rooftop
