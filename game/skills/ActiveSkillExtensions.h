#pragma once

#include "base/Ref.h"
#include "engine/flow/Flow.h"

namespace rooftop {

class IActiveSkill;

// Ends as soon as the skill doesn't run, or is gone.
Flow<> WaitUntilCompleteSkill(Ref<IActiveSkill> skill);

// Uses it, available or not, and ends with it: true if it succeeded.
Flow<bool> UseUntilComplete(Ref<IActiveSkill> skill);

} // namespace rooftop
