/*
 * Declares a set that differs from its base in Build alone; the inherited constructors mean it is
 * created with the same arguments as the base.
 */
#pragma once

#include "game/movement/sets/BaseMovementStateMachineFactory.h"

namespace rooftop {

// Sprints, and doesn't perch.
class VaruMovementStateMachineFactory final : public BaseMovementStateMachineFactory
{
public:
	using BaseMovementStateMachineFactory::BaseMovementStateMachineFactory;

protected:
	IMovementState& Build(const ThirdPersonMovementSettings& settings) override;
};

} // namespace rooftop
