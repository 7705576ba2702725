/*
 * Builds a movement graph that adds a sprint and a pillar perch to the common states. The sprint
 * gets the grounded settings as well as its own, and gives way to grounded when it has stopped or
 * to fall when the ground is gone.
 */
#include "game/movement/sets/RuvedMovementStateMachineFactory.h"

#include "game/movement/states/GroundedAccelerationMovementState.h"
#include "game/movement/states/PillarMovementStates.h"

namespace rooftop {

IMovementState& RuvedMovementStateMachineFactory::Build(const ThirdPersonMovementSettings& settings)
{
	const auto [birth, empty, grounded, fall, landing] = AddCommonStates(settings);
	auto& sprint = Add<GroundedAccelerationMovementState>(
		settings.GroundedSettings, settings.GroundedAccelerationSettings, CameraManager);
	auto& perch = Add<SittingOnPillarMovementState>(CameraManager, settings.OnPillarSettings);

	From(birth, {{Not<IsInitializing>, empty}});
	From(empty, {{CanStartFalling, fall}, {CanStartLanding, landing}, {CanRunOnGround, grounded},
		{CanAccelerateOnGround, sprint}, {CanSit, perch}});
	// CanSit is listed for empty and grounded, but not for sprint: a sprinting unit has to stop
	// and become grounded before it can perch.
	From(grounded, {{CanAccelerateOnGround, sprint}, {CanStartFalling, fall}, {CanSit, perch}});
	From(sprint, {{IsStoppedAfterAcceleration, grounded}, {CanStartFalling, fall}});
	From(fall, {{CanStartLanding, landing}, {CanExitFromFalling, empty}});
	From(landing, {{CanAccelerateOnGround, sprint}, {CanRunOnGround, grounded}, {SkillOrReactionRunning, empty},
		{IsLandingFailed, fall}});
	From(perch, {{CanRunOnGround, grounded}, {CanStartFalling, fall}});
	return empty;
}

} // namespace rooftop
