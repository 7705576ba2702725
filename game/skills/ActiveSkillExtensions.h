#pragma once

#include "base/Ref.h"
#include "base/events/Subscription.h"
#include "engine/flow/Flow.h"

namespace rooftop {

class IActiveSkill;
class IUnit;

// Most skills move their unit. Whoever is free during his skill runs and falls as he does without it.
bool IsMovedBySkill(const IUnit& unit);
bool IsFreeDuringSkill(const IUnit& unit);

// Ends as soon as the skill doesn't run, or is gone.
Flow<> WaitUntilCompleteSkill(Ref<IActiveSkill> skill);

// Uses the skill, available or not, and waits until it has ended: true if it succeeded.
Flow<bool> UseUntilComplete(Ref<IActiveSkill> skill);

// While this is held, `running` ends as soon as `next` runs, and before the move of that one begins.
[[nodiscard]] Subscription GiveWay(IActiveSkill& running, IActiveSkill& next);

} // namespace rooftop
