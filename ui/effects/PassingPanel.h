#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

class CanvasGroup;

// Fades a panel in, lets it stay and fades it out; all times are in seconds. It must outlive the flow.
struct PassingPanel
{
	static Flow<> Show(CanvasGroup& panel, float revealDuration, float duration, float hideDuration);
};

} // namespace rooftop
