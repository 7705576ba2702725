#pragma once

#include "base/events/Event.h"

#include <functional>

namespace rooftop {

// How fast time goes. Each change remembers the one before, which a reset brings back.
class ITimeScaleService
{
public:
	virtual ~ITimeScaleService() = default;

	Event<> OnTimeScaleChanged; // after a change is complete

	// Back to what was before the last change.
	virtual void ResetTimeScale() = 0;

	// Within so many real seconds. The change stops where it is as soon as the condition holds, if there is one.
	virtual void ResetTimeScale(float unfreezeDuration, std::function<bool()> cancel = {}) = 0;
	virtual void SetTimeScale(float freezeDuration, float timeScaleTarget, std::function<bool()> cancel = {}) = 0;
};

} // namespace rooftop
