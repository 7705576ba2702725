#include "game/movement/sets/RuvedMovementStateMachineFactory.h"

#include "game/movement/states/FreeFallLandingMovementState.h"
#include "game/movement/states/FreeFallMovementState.h"
#include "game/movement/states/GroundedAccelerationMovementState.h"
#include "game/movement/states/GroundedMovementState.h"
#include "game/movement/states/PillarMovementStates.h"
#include "game/movement/states/SimpleMovementStates.h"

namespace rooftop {

IMovementState& RuvedMovementStateMachineFactory::Build(const ThirdPersonMovementSettings& settings)
{
	auto& empty = Add<EmptyMovementState>();
	auto& birth = Add<LandingOnInitializationMovementState>();
	auto& grounded = Add<GroundedMovementState>(settings.GroundedSettings, CameraManager);
	auto& sprint = Add<GroundedAccelerationMovementState>(
		settings.GroundedSettings, settings.GroundedAccelerationSettings, CameraManager);
	auto& fall = Add<FreeFallMovementState>(settings.FreeFallSettings, CameraManager);
	auto& landing = Add<FreeFallLandingMovementState>(settings.FreeFallSettings, CameraManager);
	auto& perch = Add<SittingOnPillarMovementState>(CameraManager, settings.OnPillarSettings);
	auto& dead = Add<DeadMovementState>();
	auto& cinematic = Add<CinematicMovementState>();

	FromAny({{IsInitializing, birth}, {CanLaunchEmpty, empty}, {IsDead, dead}, {IsCinematicPlaying, cinematic}});
	From(cinematic, {{Not<IsCinematicPlaying>, empty}});
	From(birth, {{Not<IsInitializing>, empty}});
	From(empty, {{CanStartFalling, fall}, {CanStartLanding, landing}, {CanRunOnGround, grounded},
		{CanAccelerateOnGround, sprint}, {CanSit, perch}});
	From(grounded, {{CanAccelerateOnGround, sprint}, {CanStartFalling, fall}, {CanSit, perch}});
	From(sprint, {{IsStoppedAfterAcceleration, grounded}, {CanStartFalling, fall}});
	From(fall, {{CanStartLanding, landing}, {CanExitFromFalling, empty}});
	From(landing, {{CanAccelerateOnGround, sprint}, {CanRunOnGround, grounded}, {SkillOrReactionRunning, empty},
		{IsLandingFailed, fall}});
	From(perch, {{CanRunOnGround, grounded}, {CanStartFalling, fall}});
	From(dead, {{CanRunOnGround, grounded}});
	return empty;
}

} // namespace rooftop
