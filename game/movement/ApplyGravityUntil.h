#pragma once

#include "base/Ref.h"
#include "engine/flow/Cancellation.h"
#include "engine/flow/Flow.h"

#include <functional>

namespace rooftop {

class IUnit;

// Lets a unit fall while something else moves it: in its first step and in every physics step from then on.
// It ends as soon as the condition doesn't hold, the token is cancelled, or the unit is gone.
//
//     _flows.Start(ApplyGravityUntil(_unit, [this] { return Status() == SkillStatus::Running; }));
Flow<> ApplyGravityUntil(Ref<IUnit> unit, std::function<bool()> applyUntil);
Flow<> ApplyGravityUntil(Ref<IUnit> unit, CancellationToken cancellationToken);

} // namespace rooftop
