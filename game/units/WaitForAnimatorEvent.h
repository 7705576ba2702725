#pragma once

#include "engine/flow/Flow.h"
#include "game/units/AnimatorEventName.h"

#include <limits>

namespace rooftop {

class IUnitAnimator;

// Until a clip of the unit tells exactly this event, or for so long. If it never does, whoever waits has to be stopped.
Flow<> WaitForAnimatorEvent(
	IUnitAnimator& animator, AnimatorEventName event, float seconds = std::numeric_limits<float>::infinity());

} // namespace rooftop
