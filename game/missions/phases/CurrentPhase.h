#pragma once

#include "base/events/Subscription.h"

#include <functional>

namespace rooftop {

class IPhase;

// The one of several phases that is being played.
class CurrentPhase
{
public:
	// Leaves the one before. When this one ends it is left, and then its owner hears of it, which may be before this
	// call returns.
	void Enter(IPhase& phase, std::function<void()> whenItEnded);

	void Leave();

	// It goes on, and nobody hears of its end.
	void Forget();

private:
	IPhase* _phase = nullptr;
	Subscription _end;
};

} // namespace rooftop
