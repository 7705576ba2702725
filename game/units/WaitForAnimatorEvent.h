#pragma once

#include "engine/flow/Flow.h"
#include "game/units/AnimatorEventName.h"

#include <limits>

namespace rooftop {

class IUnitAnimator;

// Waits until an animation of the unit tells this event, or until the time is over. By default it may wait for ever.
Flow<> WaitForAnimatorEvent(
	IUnitAnimator& animator, AnimatorEventName event, float seconds = std::numeric_limits<float>::infinity());

} // namespace rooftop
