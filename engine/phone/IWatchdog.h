#pragma once

#include "base/events/Event.h"

#include <string>
#include <string_view>

namespace rooftop {

// Notices from outside that the game's main thread no longer answers.
class IWatchdog
{
public:
	static IWatchdog& Current();
	virtual ~IWatchdog() = default;

	// `place` names what is being watched and comes back with the event.
	virtual void Start(int timeoutMilliseconds, std::string_view place) = 0;
	virtual void Stop() = 0;

	// Ends the process at once.
	virtual void KillApp() = 0;

	// Makes the phone's own thread stand still for so long. The watchdog exists to notice this.
	virtual void FreezePhone(int milliseconds) = 0;

	// Raised only while it watches. The first comes from a thread of the watchdog's, since the main one stands still.
	Event<std::string, std::string, std::string> NotResponding; // message, stack trace, place
	Event<> Paused;
	Event<> Resumed;
};

} // namespace rooftop
