/*
 * Builds a movement graph around hovering, with two ways down: a stomp out of hover or empty, and
 * the common landing out of a fall. After birth the unit passes through inAir, which sorts it into
 * the air or onto the ground.
 */
#include "game/movement/sets/VuvaVorMovementStateMachineFactory.h"

#include "game/movement/states/FloatInAirMovementState.h"
#include "game/movement/states/FreeFallLandingMovementState.h"
#include "game/movement/states/PillarMovementStates.h"
#include "game/movement/states/SimpleMovementStates.h"

namespace rooftop {

IMovementState& VuvaVorMovementStateMachineFactory::Build(const ThirdPersonMovementSettings& settings)
{
	const auto [birth, empty, grounded, fall, landing] = AddCommonStates(settings);
	auto& inAir = Add<InitializingMovementState>();
	auto& hover = Add<FloatInAirMovementState>(settings.FloatInAirSettings, InputManager, CameraManager);
	auto& stomp = Add<VuvaVorLandingMovementState>(
		settings.VuvaVorLandingMovementStateSettings, settings.FreeFallSettings, CameraManager);
	auto& perch = Add<OnPillarClearMovementState>();

	FromAny({{CanSit, perch}});
	From(birth, {{Not<IsInitializing>, inAir}});
	// The two conditions are opposites, so one of them holds whatever the unit's position: in the
	// air it hovers, on the ground it goes to empty.
	From(inAir, {{Not<IsGrounded>, hover}, {IsGrounded, empty}});
	From(empty, {{CanFloatInAir, hover}, {CanStartFalling, fall}, {CanStartLanding, stomp}, {CanRunOnGround, grounded}});
	From(grounded, {{CanStartFalling, fall}, {CanFloatInAir, hover}});
	From(fall, {{CanStartLanding, landing}, {CanExitFromFalling, empty}, {CanFloatInAir, hover}});
	From(hover, {{CanStartLanding, stomp}});
	From(stomp, {{CanRunOnGround, grounded}, {SkillOrReactionRunning, empty}, {IsLandingFailed, fall}});
	// Unlike stomp, landing lists no way to empty for a running skill or reaction.
	From(landing, {{CanRunOnGround, grounded}, {IsLandingFailed, fall}});
	From(perch, {{CanRunOnGround, grounded}});
	// Hands back inAir, the state that birth leads to, where the other sets hand back empty.
	return inAir;
}

} // namespace rooftop
