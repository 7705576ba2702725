#pragma once

#include "game/movement/sets/BaseMovementStateMachineFactory.h"

namespace rooftop {

// Runs on walls, and doesn't perch.
class ZuveruzoMovementStateMachineFactory final : public BaseMovementStateMachineFactory
{
public:
	using BaseMovementStateMachineFactory::BaseMovementStateMachineFactory;

protected:
	IMovementState& Build(const ThirdPersonMovementSettings& settings) override;
};

} // namespace rooftop
