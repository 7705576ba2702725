#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

class CanvasGroup;

// A panel fades in, stays, and fades out; all in seconds. It outlives the flow.
struct PassingPanel
{
	static Flow<> Show(CanvasGroup& panel, float revealDuration, float duration, float hideDuration);
};

} // namespace rooftop
