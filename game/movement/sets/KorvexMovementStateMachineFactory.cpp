/*
 * Builds a movement graph with wall runs and two ways to sit. The common states are added first,
 * then the extra ones with their own settings, and the From lists tie them together by conditions.
 * The settings are passed on as they are, without a test for null here.
 */
#include "game/movement/sets/KorvexMovementStateMachineFactory.h"

#include "game/movement/states/PillarMovementStates.h"
#include "game/movement/states/WallRunningMovementStates.h"

namespace rooftop {

IMovementState& KorvexMovementStateMachineFactory::Build(const ThirdPersonMovementSettings& settings)
{
	const auto [birth, empty, grounded, fall, landing] = AddCommonStates(settings);
	auto& ontoWall = Add<BeginWallRunningMovementState>(settings.BeginWallRunSettings);
	auto& wall = Add<WallRunningMovementState>(settings.WallRunningSettings, InputManager, CameraManager);
	auto& perch = Add<SittingOnPillarMovementState>(CameraManager, settings.OnPillarSettings);
	auto& crouch = Add<SittingCrouchMovementState>(CameraManager);

	From(birth, {{Not<IsInitializing>, empty}});
	// CanWallRunning lets empty join a wall run directly, while grounded and fall have to pass
	// through ontoWall first.
	From(empty, {{CanStartFalling, fall}, {CanStartLanding, landing}, {CanRunOnGround, grounded}, {CanSit, perch},
		{IsWallRunningBegin, ontoWall}, {CanWallRunning, wall}});
	From(grounded, {{IsWallRunningBegin, ontoWall}, {CanStartFalling, fall}, {CanSit, perch}});
	From(fall, {{IsWallRunningBegin, ontoWall}, {CanStartLanding, landing}, {CanExitFromFalling, empty}});
	// The same CanSit leads to crouch after a landing, but to perch from empty and grounded.
	From(landing, {{CanRunOnGround, grounded}, {CanSit, crouch}, {SkillOrReactionRunning, empty}, {IsLandingFailed, fall}});
	From(ontoWall, {{CanWallRunning, wall}, {IsWallRunEnded, fall}});
	From(wall, {{CanStartFalling, fall}, {CanRunOnGround, grounded}});
	From(perch, {{CanRunOnGround, grounded}, {CanStartFalling, fall}});
	From(crouch, {{CanRunOnGround, grounded}, {CanStartFalling, fall}});
	return empty;
}

} // namespace rooftop
