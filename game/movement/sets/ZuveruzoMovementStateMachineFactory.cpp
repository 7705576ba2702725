/*
 * Builds a movement graph that adds wall runs to the common states. A run begins in ontoWall,
 * becomes wall once CanWallRunning holds, and drops into fall if it ends before that. From wall
 * the unit falls or runs on along the ground.
 */
#include "game/movement/sets/ZuveruzoMovementStateMachineFactory.h"

#include "game/movement/states/PillarMovementStates.h"
#include "game/movement/states/WallRunningMovementStates.h"

namespace rooftop {

IMovementState& ZuveruzoMovementStateMachineFactory::Build(const ThirdPersonMovementSettings& settings)
{
	const auto [birth, empty, grounded, fall, landing] = AddCommonStates(settings);
	auto& ontoWall = Add<BeginWallRunningMovementState>(settings.BeginWallRunSettings);
	auto& wall = Add<WallRunningMovementState>(settings.WallRunningSettings, InputManager, CameraManager);
	auto& perch = Add<OnPillarClearMovementState>();

	// Bound to no single source state, so CanSit is missing from the lists below.
	FromAny({{CanSit, perch}});
	From(birth, {{Not<IsInitializing>, empty}});
	From(empty, {{CanStartFalling, fall}, {CanStartLanding, landing}, {CanRunOnGround, grounded},
		{IsWallRunningBegin, ontoWall}, {CanWallRunning, wall}});
	From(grounded, {{IsWallRunningBegin, ontoWall}, {CanStartFalling, fall}});
	From(fall, {{IsWallRunningBegin, ontoWall}, {CanStartLanding, landing}, {CanExitFromFalling, empty}});
	// Landing has no way onto a wall; the unit has to reach grounded or empty, or fall again,
	// first.
	From(landing, {{CanRunOnGround, grounded}, {SkillOrReactionRunning, empty}, {IsLandingFailed, fall}});
	From(ontoWall, {{CanWallRunning, wall}, {IsWallRunEnded, fall}});
	From(wall, {{CanStartFalling, fall}, {CanRunOnGround, grounded}});
	From(perch, {{CanRunOnGround, grounded}});
	return empty;
}

} // namespace rooftop
