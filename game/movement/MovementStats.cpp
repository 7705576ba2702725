#include "game/movement/MovementStats.h"

namespace rooftop {

DESCRIBE(MovementStats, EnableWallClimbing, EnableWallRunning, RunByDefault, RunByDefaultAtSkill, WalkSpeed, RunSpeed,
	RotateAcceleration, RotateClimbAcceleration, MovementSpeedFading, MovementSpeedAcceleration)
DESCRIBE(LayersConfig, CollisionLayer, WalkableLayer, NotFlyableLayer, NotSyncPositionSurfacesLayer)

} // namespace rooftop
