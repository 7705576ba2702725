#include "game/movement/sets/KorvexMovementStateMachineFactory.h"

#include "game/movement/states/FreeFallLandingMovementState.h"
#include "game/movement/states/FreeFallMovementState.h"
#include "game/movement/states/GroundedMovementState.h"
#include "game/movement/states/PillarMovementStates.h"
#include "game/movement/states/SimpleMovementStates.h"
#include "game/movement/states/WallRunningMovementStates.h"

namespace rooftop {

IMovementState& KorvexMovementStateMachineFactory::Build(const ThirdPersonMovementSettings& settings)
{
	auto& empty = Add<EmptyMovementState>();
	auto& birth = Add<LandingOnInitializationMovementState>();
	auto& grounded = Add<GroundedMovementState>(settings.GroundedSettings, CameraManager);
	auto& fall = Add<FreeFallMovementState>(settings.FreeFallSettings, CameraManager);
	auto& landing = Add<FreeFallLandingMovementState>(settings.FreeFallSettings, CameraManager);
	auto& ontoWall = Add<BeginWallRunningMovementState>(settings.BeginWallRunSettings);
	auto& wall = Add<WallRunningMovementState>(settings.WallRunningSettings, InputManager, CameraManager);
	auto& perch = Add<SittingOnPillarMovementState>(CameraManager, settings.OnPillarSettings);
	auto& crouch = Add<SittingCrouchMovementState>(CameraManager);
	auto& dead = Add<DeadMovementState>();
	auto& cinematic = Add<CinematicMovementState>();

	FromAny({{IsInitializing, birth}, {CanLaunchEmpty, empty}, {IsDead, dead}, {IsCinematicPlaying, cinematic}});
	From(cinematic, {{Not<IsCinematicPlaying>, empty}});
	From(birth, {{Not<IsInitializing>, empty}});
	From(empty, {{CanStartFalling, fall}, {CanStartLanding, landing}, {CanRunOnGround, grounded}, {CanSit, perch},
		{IsWallRunningBegin, ontoWall}, {CanWallRunning, wall}});
	From(grounded, {{IsWallRunningBegin, ontoWall}, {CanStartFalling, fall}, {CanSit, perch}});
	From(fall, {{IsWallRunningBegin, ontoWall}, {CanStartLanding, landing}, {CanExitFromFalling, empty}});
	From(landing, {{CanRunOnGround, grounded}, {CanSit, crouch}, {SkillOrReactionRunning, empty}, {IsLandingFailed, fall}});
	From(ontoWall, {{CanWallRunning, wall}, {IsWallRunEnded, fall}});
	From(wall, {{CanStartFalling, fall}});
	From(perch, {{CanRunOnGround, grounded}, {CanStartFalling, fall}});
	From(crouch, {{CanRunOnGround, grounded}});
	From(dead, {{CanRunOnGround, grounded}});
	return empty;
}

} // namespace rooftop
