#pragma once

#include "engine/flow/Flow.h"

#include <string>

namespace rooftop {

class IUnitAnimator;

// Until a clip of the unit tells exactly this event: `co_await WaitForAnimatorEvent(unit.Animator(), "throw");`. If it never
// does, whoever waits has to be stopped.
Flow<> WaitForAnimatorEvent(IUnitAnimator& animator, std::string eventName);

} // namespace rooftop
