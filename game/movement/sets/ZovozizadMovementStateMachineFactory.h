#pragma once

#include "game/movement/sets/BaseMovementStateMachineFactory.h"

namespace rooftop {

// Sprints, glides, and runs on walls.
class ZovozizadMovementStateMachineFactory final : public BaseMovementStateMachineFactory
{
public:
	using BaseMovementStateMachineFactory::BaseMovementStateMachineFactory;

protected:
	IMovementState& Build(const ThirdPersonMovementSettings& settings) override;
};

} // namespace rooftop
