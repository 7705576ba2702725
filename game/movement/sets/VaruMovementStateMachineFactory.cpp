/*
 * Builds a movement graph that adds a sprint to the common states. Sprinting can begin from empty,
 * from grounded or right out of a landing, and ends in grounded or fall.
 */
#include "game/movement/sets/VaruMovementStateMachineFactory.h"

#include "game/movement/states/GroundedAccelerationMovementState.h"
#include "game/movement/states/PillarMovementStates.h"

namespace rooftop {

IMovementState& VaruMovementStateMachineFactory::Build(const ThirdPersonMovementSettings& settings)
{
	const auto [birth, empty, grounded, fall, landing] = AddCommonStates(settings);
	auto& sprint = Add<GroundedAccelerationMovementState>(
		settings.GroundedSettings, settings.GroundedAccelerationSettings, CameraManager);
	auto& perch = Add<OnPillarClearMovementState>();

	// Bound to no single source state, so the lists below needn't repeat CanSit.
	FromAny({{CanSit, perch}});
	From(birth, {{Not<IsInitializing>, empty}});
	From(empty, {{CanStartFalling, fall}, {CanStartLanding, landing}, {CanAccelerateOnGround, sprint},
		{CanRunOnGround, grounded}});
	From(grounded, {{CanStartFalling, fall}, {CanAccelerateOnGround, sprint}});
	From(sprint, {{CanStartFalling, fall}, {IsStoppedAfterAcceleration, grounded}});
	From(fall, {{CanStartLanding, landing}, {CanExitFromFalling, empty}});
	From(landing, {{CanAccelerateOnGround, sprint}, {CanRunOnGround, grounded}, {SkillOrReactionRunning, empty},
		{IsLandingFailed, fall}});
	// The one way out listed for perch is back to the ground; a fall has to start from grounded.
	From(perch, {{CanRunOnGround, grounded}});
	return empty;
}

} // namespace rooftop
