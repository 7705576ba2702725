#pragma once

#include "base/events/Subscription.h"
#include "engine/phone/IAttribution.h"

#include <memory>

namespace rooftop {

struct AttributionEventsConfig;

// The one place that talks to the attribution service. It works before any other service exists; what it is told before
// its start is lost.
class AttributionAnalytics
{
public:
	static AttributionAnalytics& Current();

	bool IsInitialized() const { return _config != nullptr; }

	// Once a run. From then on the crash reporter knows the player by the id that attribution gives to the device.
	void Initialize(std::shared_ptr<const AttributionEventsConfig> config);

	void TrackProductEvent(const AttributionParameters& parameters) const;
	void TrackDebugTechFunnelEvent(const AttributionParameters& parameters) const;
	void TrackEvent(std::string_view token, const AttributionParameters& parameters = {}) const;

	const AttributionEventsConfig* Config() const { return _config.get(); } // null before its start

private:
	std::shared_ptr<const AttributionEventsConfig> _config;
	Subscription _sessionStarted;
	Subscription _sessionFailed;
};

} // namespace rooftop
