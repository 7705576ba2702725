#include "game/movement/sets/VaruMovementStateMachineFactory.h"

#include "game/movement/states/FreeFallLandingMovementState.h"
#include "game/movement/states/FreeFallMovementState.h"
#include "game/movement/states/GroundedAccelerationMovementState.h"
#include "game/movement/states/GroundedMovementState.h"
#include "game/movement/states/PillarMovementStates.h"
#include "game/movement/states/SimpleMovementStates.h"

namespace rooftop {

IMovementState& VaruMovementStateMachineFactory::Build(const ThirdPersonMovementSettings& settings)
{
	auto& empty = Add<EmptyMovementState>();
	auto& birth = Add<LandingOnInitializationMovementState>();
	auto& grounded = Add<GroundedMovementState>(settings.GroundedSettings, CameraManager);
	auto& sprint = Add<GroundedAccelerationMovementState>(
		settings.GroundedSettings, settings.GroundedAccelerationSettings, CameraManager);
	auto& fall = Add<FreeFallMovementState>(settings.FreeFallSettings, CameraManager);
	auto& landing = Add<FreeFallLandingMovementState>(settings.FreeFallSettings, CameraManager);
	auto& perch = Add<OnPillarClearMovementState>();
	auto& dead = Add<DeadMovementState>();
	auto& cinematic = Add<CinematicMovementState>();

	FromAny({{IsInitializing, birth}, {CanLaunchEmpty, empty}, {IsDead, dead}, {IsCinematicPlaying, cinematic},
		{CanSit, perch}});
	From(cinematic, {{Not<IsCinematicPlaying>, empty}});
	From(birth, {{Not<IsInitializing>, empty}});
	From(empty, {{CanStartFalling, fall}, {CanStartLanding, landing}, {CanAccelerateOnGround, sprint},
		{CanRunOnGround, grounded}});
	From(grounded, {{CanStartFalling, fall}, {CanAccelerateOnGround, sprint}});
	From(sprint, {{CanStartFalling, fall}, {IsStoppedAfterAcceleration, grounded}});
	From(fall, {{CanStartLanding, landing}, {CanExitFromFalling, empty}});
	From(landing, {{CanAccelerateOnGround, sprint}, {CanRunOnGround, grounded}, {SkillOrReactionRunning, empty},
		{IsLandingFailed, fall}});
	From(perch, {{CanRunOnGround, grounded}});
	From(dead, {{CanRunOnGround, grounded}});
	return empty;
}

} // namespace rooftop
