/*
 * Lists the fields of the movement records for their descriptions, and sets the content rule that
 * walk and run speeds are at least 0.
 */
#include "game/movement/MovementStats.h"

#include "engine/assets/ContentRule.h"

namespace rooftop {

DESCRIBE(MovementStats, EnableWallClimbing, EnableWallRunning, RunByDefault, RunByDefaultAtSkill, WalkSpeed, RunSpeed,
	RotateAcceleration, RotateClimbAcceleration, MovementSpeedFading, MovementSpeedAcceleration)
RULE(MovementStats, WalkSpeed, AtLeast(0))
RULE(MovementStats, RunSpeed, AtLeast(0))
DESCRIBE(LayersConfig, CollisionLayer, WalkableLayer, NotFlyableLayer, NotSyncPositionSurfacesLayer)

} // namespace rooftop
