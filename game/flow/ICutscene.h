#pragma once

#include "base/events/Event.h"

namespace rooftop {

class Container;

// The top of a cutscene's template: a timeline, and who takes the places of the proxies in it.
class ICutscene
{
public:
	virtual ~ICutscene() = default;

	Event<> OnComplete;             // once, however it ended
	Event<double, double> OnSkip;   // seconds that were played, and all of them

	virtual int RebindersCount() const = 0;

	virtual void Prepare(Container& services) = 0; // called once, when it was made
	virtual void Rebind() = 0;                     // right before it plays
	virtual void Play() = 0;
	virtual void Stop() = 0;                       // completes it, if it had begun
	virtual void Skip() = 0;
	virtual void CompleteByCheats() = 0;           // gives back everything that it has borrowed, and plays on
};

} // namespace rooftop
