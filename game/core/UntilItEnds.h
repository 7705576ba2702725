#pragma once

#include "engine/flow/Flow.h"

#include <functional>
#include <string_view>

namespace rooftop {

// Runs what a skill, a reaction or a phase does, step by step, and tells its owner how it ended: true when it is done,
// false when something escaped from it, which is logged under its name. So its owner ends whatever happens:
//
//     _flows.Start(UntilItEnds(SkillSequence(), TypeName(), [this](bool isDone) { isDone ? SkillComplete() : Interrupt(); }));
//
// Nothing is told when the flow is stopped.
Flow<> UntilItEnds(Flow<> steps, std::string_view name, std::function<void(bool isDone)> tellEnd);

} // namespace rooftop
