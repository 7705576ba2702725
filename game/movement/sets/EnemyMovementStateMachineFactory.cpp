/*
 * Links three states so that a unit falls when it loses the ground, comes back through
 * CanRunOnGround, and leaves the fall for empty as soon as a skill or reaction runs.
 */
#include "game/movement/sets/EnemyMovementStateMachineFactory.h"

#include "game/movement/states/GroundedMovementState.h"
#include "game/movement/states/SimpleMovementStates.h"
#include "game/units/IsDead.h"

namespace rooftop {

// The skill check keeps this fall from cutting into a running skill or reaction, and a dead unit
// in the air doesn't start it.
static bool CanStartReactionFalling(const IUnit& unit)
{
	return !BaseMovementStateMachineFactory::SkillOrReactionRunning(unit)
		&& !BaseMovementStateMachineFactory::IsGrounded(unit) && !rooftop::IsDead(unit);
}

IMovementState& EnemyMovementStateMachineFactory::Build(const ThirdPersonMovementSettings& settings)
{
	auto& empty = Add<EmptyMovementState>();
	auto& grounded = Add<GroundedMovementState>(settings.GroundedSettings, CameraManager);
	auto& fall = Add<StartLandingMovementState>();

	FromAny({{CanLaunchEmpty, empty}});
	From(empty, {{CanStartReactionFalling, fall}, {CanRunOnGround, grounded}});
	From(grounded, {{CanStartReactionFalling, fall}});
	From(fall, {{CanRunOnGround, grounded}, {SkillOrReactionRunning, empty}});
	return empty;
}

} // namespace rooftop
