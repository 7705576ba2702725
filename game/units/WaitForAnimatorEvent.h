#pragma once

#include "engine/flow/Flow.h"
#include "game/units/AnimatorEventName.h"

namespace rooftop {

class IUnitAnimator;

// Until a clip of the unit tells exactly this event. If it never does, whoever waits has to be stopped.
Flow<> WaitForAnimatorEvent(IUnitAnimator& animator, AnimatorEventName event);

} // namespace rooftop
