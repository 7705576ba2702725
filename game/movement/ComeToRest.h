#pragma once

#include "base/Ref.h"
#include "engine/flow/Flow.h"

namespace rooftop {

class IUnit;

// Takes the control over a unit away, at once. If it is in the air, it falls and lands before it stands still, and nobody can
// hurt it meanwhile. It ends then, or as soon as somebody else has taken over the unit or given it back.
Flow<> ComeToRest(Ref<IUnit> unit);

} // namespace rooftop
