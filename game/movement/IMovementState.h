#pragma once

#include "base/Ref.h"
#include "studio/IBaseState.h"

namespace rooftop {

// A way in which a unit moves, such as running or falling. `MovementStateStartedSignal` tells of each that a unit begins.
class IMovementState : public IBaseState, public Referable
{
};

} // namespace rooftop
