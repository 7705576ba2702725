#pragma once

#include "game/movement/sets/BaseMovementStateMachineFactory.h"

namespace rooftop {

// Hovers, and comes down with a stomp.
class VuvaVorMovementStateMachineFactory final : public BaseMovementStateMachineFactory
{
public:
	using BaseMovementStateMachineFactory::BaseMovementStateMachineFactory;

protected:
	IMovementState& Build(const ThirdPersonMovementSettings& settings) override;
};

} // namespace rooftop
