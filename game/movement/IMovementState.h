#pragma once

#include "base/Ref.h"
#include "studio/IBaseState.h"

namespace rooftop {

// A way in which a unit moves, such as running or falling. The unit tells each one that it enters.
class IMovementState : public IBaseState, public Referable
{
};

} // namespace rooftop
