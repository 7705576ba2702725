/*
 * Builds the movement graph that joins sprinting, flight and wall runs. Sprint and grounded change
 * into each other on the ground, and both can go onto a wall or into a fall. Flight is reached
 * from birth, empty, fall or wall, and comes down through flightLanding; a fall comes down through
 * landing. Each new state therefore needs ways in and out that fit all three kinds of movement.
 */
#include "game/movement/sets/ZovozizadMovementStateMachineFactory.h"

#include "game/movement/states/FlightMovementState.h"
#include "game/movement/states/GroundedAccelerationMovementState.h"
#include "game/movement/states/PillarMovementStates.h"
#include "game/movement/states/WallRunningMovementStates.h"

namespace rooftop {

IMovementState& ZovozizadMovementStateMachineFactory::Build(const ThirdPersonMovementSettings& settings)
{
	const auto [birth, empty, grounded, fall, landing] = AddCommonStates(settings);
	auto& sprint = Add<GroundedAccelerationMovementState>(
		settings.GroundedSettings, settings.GroundedAccelerationSettings, CameraManager);
	auto& flight = Add<FlightMovementState>(settings.FlightSettings, CameraManager, RotationInput);
	auto& flightLanding = Add<FlightLandingMovementState>(settings.FlightLandingSettings);
	auto& ontoWall = Add<BeginWallRunningMovementState>(settings.BeginWallRunSettings);
	auto& wall = Add<WallRunningMovementState>(settings.WallRunningSettings, InputManager, CameraManager);
	auto& perch = Add<OnPillarClearMovementState>();

	FromAny({{CanSit, perch}});
	From(birth, {{CanStartFalling, flight}, {CanRunOnGround, grounded}, {Not<IsInitializing>, empty}});
	From(empty, {{FallsUnsteered, fall}, {CanStartFalling, flight}, {IsGlidingInAir, flight}, {CanStartLanding, landing},
		{CanStartFlightLanding, flightLanding}, {CanRunOnGround, grounded}, {CanAccelerateOnGround, sprint},
		{IsWallRunningBegin, ontoWall}, {CanWallRunning, wall}});
	// Losing the ground leads to fall, here and from sprint; IsGlidingInAir can then turn the fall
	// into flight.
	From(grounded, {{IsWallRunningBegin, ontoWall}, {CanAccelerateOnGround, sprint}, {CanStartFalling, fall}});
	From(sprint, {{IsWallRunningBegin, ontoWall}, {IsStoppedAfterAcceleration, grounded}, {CanStartFalling, fall}});
	From(fall, {{IsWallRunningBegin, ontoWall}, {IsGlidingInAir, flight}, {CanStartLanding, landing},
		{CanExitFromFalling, empty}});
	From(flight, {{FallsUnsteered, fall}, {IsWallRunningBegin, ontoWall}, {IsLanding, flightLanding}});
	// No sprint is listed here, so after a flight the unit becomes grounded first, while the
	// common landing can go straight into a sprint.
	From(flightLanding, {{CanRunOnGround, grounded}, {IsLandingFailed, fall}});
	From(landing, {{CanAccelerateOnGround, sprint}, {CanRunOnGround, grounded}, {SkillOrReactionRunning, empty},
		{IsLandingFailed, fall}});
	From(ontoWall, {{CanWallRunning, wall}, {IsWallRunEnded, fall}});
	// CanFallIntoFlight is a condition of its own, so that leaving a wall can end in flight or in
	// a plain fall.
	From(wall, {{CanFallIntoFlight, flight}, {CanStartFalling, fall}, {CanRunOnGround, grounded}});
	From(perch, {{CanRunOnGround, grounded}});
	return empty;
}

} // namespace rooftop
