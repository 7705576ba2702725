/*
 * Builds a movement graph in which flight stands beside the ordinary fall, and wall runs can lead
 * into either. Flight has a landing of its own, flightLanding, while a fall ends in the common
 * landing. A landing that fails, of either kind, goes back to fall.
 */
#include "game/movement/sets/VureverMovementStateMachineFactory.h"

#include "game/movement/states/FlightMovementState.h"
#include "game/movement/states/PillarMovementStates.h"
#include "game/movement/states/WallRunningMovementStates.h"

namespace rooftop {

IMovementState& VureverMovementStateMachineFactory::Build(const ThirdPersonMovementSettings& settings)
{
	const auto [birth, empty, grounded, fall, landing] = AddCommonStates(settings);
	auto& flight = Add<FlightMovementState>(settings.FlightSettings, CameraManager, RotationInput);
	auto& flightLanding = Add<FlightLandingMovementState>(settings.FlightLandingSettings);
	auto& ontoWall = Add<BeginWallRunningMovementState>(settings.BeginWallRunSettings);
	auto& wall = Add<WallRunningMovementState>(settings.WallRunningSettings, InputManager, CameraManager);
	auto& perch = Add<OnPillarClearMovementState>();

	FromAny({{CanSit, perch}});
	// CanStartFalling leads to flight here and from empty, but to fall from grounded.
	From(birth, {{CanStartFalling, flight}, {CanRunOnGround, grounded}, {Not<IsInitializing>, empty}});
	From(empty, {{FallsUnsteered, fall}, {CanStartFalling, flight}, {IsGlidingInAir, flight}, {CanStartLanding, landing},
		{CanStartFlightLanding, flightLanding}, {CanRunOnGround, grounded}, {IsWallRunningBegin, ontoWall},
		{CanWallRunning, wall}});
	From(grounded, {{IsWallRunningBegin, ontoWall}, {CanStartFalling, fall}});
	// A unit that left the ground by falling can still get into flight, once IsGlidingInAir holds.
	From(fall, {{IsWallRunningBegin, ontoWall}, {IsGlidingInAir, flight}, {CanStartLanding, landing},
		{CanExitFromFalling, empty}});
	// Flight has no direct way to grounded; it has to go through flightLanding.
	From(flight, {{FallsUnsteered, fall}, {IsWallRunningBegin, ontoWall}, {IsLanding, flightLanding}});
	From(flightLanding, {{CanRunOnGround, grounded}, {IsLandingFailed, fall}});
	From(landing, {{CanRunOnGround, grounded}, {SkillOrReactionRunning, empty}, {IsLandingFailed, fall}});
	From(ontoWall, {{CanWallRunning, wall}, {IsWallRunEnded, fall}});
	// Leaving the wall in the air splits in two: CanFallIntoFlight for flight, CanStartFalling for
	// a plain fall.
	From(wall, {{CanFallIntoFlight, flight}, {CanStartFalling, fall}, {CanRunOnGround, grounded}});
	From(perch, {{CanRunOnGround, grounded}});
	return empty;
}

} // namespace rooftop
