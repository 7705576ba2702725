#pragma once

#include "engine/phone/IRemoteValues.h"
#include "engine/phone/StandIn.h"

namespace rooftop {

class RemoteValuesStandIn final : public IRemoteValues, public StandIn
{
public:
	static RemoteValuesStandIn& Current() { return Context::Current().Get<RemoteValuesStandIn>(); }

	// What the service offers, and how the next fetch ends.
	Values Offered;
	FetchInfo NextFetch{.Status = FetchStatus::Success};

	Task<> Fetch(Duration cacheExpiration) override;
	FetchInfo LastFetch() const override { return _lastFetch; }

	Task<> Activate() override;
	const Values& ActiveValues() const override { return _active; }

private:
	FetchInfo _lastFetch;
	Values _fetched;
	Values _active;
};

} // namespace rooftop
