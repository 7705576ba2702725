#include "game/movement/sets/VureverMovementStateMachineFactory.h"

#include "game/movement/states/FlightMovementState.h"
#include "game/movement/states/FreeFallLandingMovementState.h"
#include "game/movement/states/FreeFallMovementState.h"
#include "game/movement/states/GroundedMovementState.h"
#include "game/movement/states/PillarMovementStates.h"
#include "game/movement/states/SimpleMovementStates.h"
#include "game/movement/states/WallRunningMovementStates.h"

namespace rooftop {

IMovementState& VureverMovementStateMachineFactory::Build(const ThirdPersonMovementSettings& settings)
{
	auto& empty = Add<EmptyMovementState>();
	auto& birth = Add<LandingOnInitializationMovementState>();
	auto& grounded = Add<GroundedMovementState>(settings.GroundedSettings, CameraManager);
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
		{CanStartFlightLanding, flightLanding}, {CanRunOnGround, grounded}, {IsWallRunningBegin, ontoWall},
		{CanWallRunning, wall}});
	From(grounded, {{IsWallRunningBegin, ontoWall}, {CanStartFalling, fall}});
	From(fall, {{IsWallRunningBegin, ontoWall}, {IsGlidingInAir, flight}, {CanStartLanding, landing},
		{CanExitFromFalling, empty}});
	From(flight, {{IsWallRunningBegin, ontoWall}, {IsLanding, flightLanding}});
	From(flightLanding, {{CanRunOnGround, grounded}});
	From(landing, {{CanRunOnGround, grounded}, {SkillOrReactionRunning, empty}, {IsLandingFailed, fall}});
	From(ontoWall, {{CanWallRunning, wall}, {IsWallRunEnded, fall}});
	From(wall, {{CanFallIntoFlight, flight}, {CanStartFalling, fall}});
	From(perch, {{CanRunOnGround, grounded}});
	From(dead, {{CanRunOnGround, grounded}});
	return empty;
}

} // namespace rooftop
