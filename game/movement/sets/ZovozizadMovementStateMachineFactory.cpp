#include "game/movement/sets/ZovozizadMovementStateMachineFactory.h"

#include "game/movement/states/FlightMovementState.h"
#include "game/movement/states/FreeFallLandingMovementState.h"
#include "game/movement/states/FreeFallMovementState.h"
#include "game/movement/states/GroundedAccelerationMovementState.h"
#include "game/movement/states/GroundedMovementState.h"
#include "game/movement/states/PillarMovementStates.h"
#include "game/movement/states/SimpleMovementStates.h"
#include "game/movement/states/WallRunningMovementStates.h"

namespace rooftop {

IMovementState& ZovozizadMovementStateMachineFactory::Build(const ThirdPersonMovementSettings& settings)
{
	auto& empty = Add<EmptyMovementState>();
	auto& birth = Add<LandingOnInitializationMovementState>();
	auto& grounded = Add<GroundedMovementState>(settings.GroundedSettings, CameraManager);
	auto& sprint = Add<GroundedAccelerationMovementState>(
		settings.GroundedSettings, settings.GroundedAccelerationSettings, CameraManager);
	auto& fall = Add<FreeFallMovementState>(settings.FreeFallSettings, CameraManager);
	auto& landing = Add<FreeFallLandingMovementState>(settings.FreeFallSettings, CameraManager);
	auto& flight = Add<FlightMovementState>(settings.FlightSettings, CameraManager, RotationInput);
	auto& flightLanding = Add<FlightLandingMovementState>(settings.FlightLandingSettings);
	auto& ontoWall = Add<BeginWallRunningMovementState>(settings.BeginWallRunSettings);
	auto& wall = Add<WallRunningMovementState>(settings.WallRunningSettings, InputManager, CameraManager);
	auto& perch = Add<OnPillarClearMovementState>();
	auto& dead = Add<DeadMovementState>();
	auto& cinematic = Add<CinematicMovementState>();

	FromAny({{IsInitializing, birth}, {CanLaunchEmpty, empty}, {IsDead, dead}, {IsCinematicPlaying, cinematic},
		{CanSit, perch}});
	From(cinematic, {{Not<IsCinematicPlaying>, empty}});
	From(birth, {{CanStartFalling, flight}, {CanRunOnGround, grounded}, {Not<IsInitializing>, empty}});
	From(empty, {{CanStartFalling, flight}, {IsGlidingInAir, flight}, {CanStartLanding, landing},
		{CanStartFlightLanding, flightLanding}, {CanRunOnGround, grounded}, {CanAccelerateOnGround, sprint},
		{IsWallRunningBegin, ontoWall}, {CanWallRunning, wall}});
	From(grounded, {{IsWallRunningBegin, ontoWall}, {CanAccelerateOnGround, sprint}, {CanStartFalling, fall}});
	From(sprint, {{IsWallRunningBegin, ontoWall}, {IsStoppedAfterAcceleration, grounded}, {CanStartFalling, fall}});
	From(fall, {{IsWallRunningBegin, ontoWall}, {IsGlidingInAir, flight}, {CanStartLanding, landing},
		{CanExitFromFalling, empty}});
	From(flight, {{IsWallRunningBegin, ontoWall}, {IsLanding, flightLanding}});
	From(flightLanding, {{CanRunOnGround, grounded}});
	From(landing, {{CanAccelerateOnGround, sprint}, {CanRunOnGround, grounded}, {SkillOrReactionRunning, empty},
		{IsLandingFailed, fall}});
	From(ontoWall, {{CanWallRunning, wall}, {IsWallRunEnded, fall}});
	From(wall, {{CanFallIntoFlight, flight}, {CanStartFalling, fall}});
	From(perch, {{CanRunOnGround, grounded}});
	From(dead, {{CanRunOnGround, grounded}});
	return empty;
}

} // namespace rooftop
