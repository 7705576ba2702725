#include "game/movement/sets/EnemyMovementStateMachineFactory.h"

#include "game/movement/states/GroundedMovementState.h"
#include "game/movement/states/SimpleMovementStates.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

static bool CanStartReactionFalling(const IUnit& unit)
{
	return !BaseMovementStateMachineFactory::SkillOrReactionRunning(unit)
		&& !BaseMovementStateMachineFactory::IsGrounded(unit) && !unit.State().Attributes().HasAny(UnitAttribute::DeadAttributes);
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
