#pragma once

#include "engine/phone/IRemoteValues.h"
#include "engine/phone/StandIn.h"

namespace rooftop {

// Keeps the active values in the preferences, for the next runs.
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
	Values ActiveValues() const override;

	// Makes the next fetch go to the network.
	void ForgetLastFetch();

private:
	FetchInfo _lastFetch;
	Values _fetched;
};

} // namespace rooftop
