#pragma once

#include "engine/phone/IWatchdog.h"
#include "engine/phone/StandIn.h"

namespace rooftop {

class WatchdogStandIn final : public IWatchdog, public StandIn
{
public:
	static WatchdogStandIn& Current() { return Context::Current().Get<WatchdogStandIn>(); }

	void Start(int timeoutMilliseconds, std::string_view place) override
	{
		Note("Start {0} {1}", timeoutMilliseconds, place);
	}
	void Stop() override { Note("Stop"); }
	void KillApp() override { Note("KillApp"); }
};

} // namespace rooftop
