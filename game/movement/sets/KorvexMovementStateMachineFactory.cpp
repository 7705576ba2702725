#include "game/movement/sets/KorvexMovementStateMachineFactory.h"

#include "game/movement/states/FreeFallLandingMovementState.h"
#include "game/movement/states/FreeFallMovementState.h"
#include "game/movement/states/GroundedMovementState.h"
#include "game/movement/states/SimpleMovementStates.h"

namespace rooftop {

IMovementState& KorvexMovementStateMachineFactory::Build(const ThirdPersonMovementSettings& settings)
{
	auto& empty = Add<EmptyMovementState>();
	auto& birth = Add<LandingOnInitializationMovementState>();
	auto& grounded = Add<GroundedMovementState>(settings.GroundedSettings, CameraManager);
	auto& fall = Add<FreeFallMovementState>(settings.FreeFallSettings, CameraManager);
	auto& landing = Add<FreeFallLandingMovementState>(settings.FreeFallSettings, CameraManager);
	auto& dead = Add<DeadMovementState>();
	auto& cinematic = Add<CinematicMovementState>();

	FromAny({{IsInitializing, birth}, {CanLaunchEmpty, empty}, {IsDead, dead}, {IsCinematicPlaying, cinematic}});
	From(cinematic, {{Not<IsCinematicPlaying>, empty}});
	From(birth, {{Not<IsInitializing>, empty}});
	From(empty, {{CanStartFalling, fall}, {CanStartLanding, landing}, {CanRunOnGround, grounded}});
	From(grounded, {{CanStartFalling, fall}});
	From(fall, {{CanStartLanding, landing}, {CanExitFromFalling, empty}});
	From(landing, {{CanRunOnGround, grounded}, {SkillOrReactionRunning, empty}, {IsLandingFailed, fall}});
	From(dead, {{CanRunOnGround, grounded}});
	return empty;
}

} // namespace rooftop
