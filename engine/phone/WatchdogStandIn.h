/*
 * Plays a watchdog without a thread or a clock. Start keeps the limit and the place, and
 * FreezePhone compares its length with that limit and raises the event within the call, without
 * any waiting.
 */
#pragma once

#include "engine/phone/IWatchdog.h"
#include "engine/phone/StandIn.h"

#include <optional>

namespace rooftop {

class WatchdogStandIn final : public IWatchdog, public StandIn
{
public:
	static WatchdogStandIn& Current() { return Context::Current().Get<WatchdogStandIn>(); }

	void Start(int timeoutMilliseconds, std::string_view place) override
	{
		Note("Start {0} {1}", timeoutMilliseconds, place);
		_watchedFor = timeoutMilliseconds;
		_place = place;
	}
	void Stop() override
	{
		Note("Stop");
		_watchedFor.reset();
	}
	void KillApp() override { Note("KillApp"); }
	void FreezePhone(int milliseconds) override
	{
		Note("FreezePhone {0}", milliseconds);
		// With a limit of 5000, a freeze of 5000 passes and one of 5001 is told; after Stop none
		// is.
		if (_watchedFor && milliseconds > *_watchedFor)
			NotResponding.Tell("The phone doesn't respond.", "", _place);
	}

private:
	std::optional<int> _watchedFor; // milliseconds; none while it doesn't watch
	std::string _place;
};

} // namespace rooftop
