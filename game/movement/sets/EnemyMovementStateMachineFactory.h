#pragma once

#include "game/movement/sets/BaseMovementStateMachineFactory.h"

namespace rooftop {

// Also for neutral units.
class EnemyMovementStateMachineFactory final : public BaseMovementStateMachineFactory
{
public:
	using BaseMovementStateMachineFactory::BaseMovementStateMachineFactory;

protected:
	IMovementState& Build(const ThirdPersonMovementSettings& settings) override;
};

} // namespace rooftop
