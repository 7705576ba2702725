/*
 * Takes the place of the attribution service and notes what it is told. `Start` must have been
 * answered successfully before there is a device id.
 */
#pragma once

#include "engine/phone/IAttribution.h"
#include "engine/phone/StandIn.h"

namespace rooftop {

class AttributionStandIn final : public IAttribution, public StandIn
{
public:
	static AttributionStandIn& Current() { return Context::Current().Get<AttributionStandIn>(); }

	void Start(const AttributionSettings& settings) override;
	// Returns a copy, empty until then. Calling `Start` isn't enough, as the id comes with its
	// answer.
	std::string DeviceId() const override { return _deviceId; }
	void AddSessionParameter(std::string_view name, std::string_view value) override;

	// Noted as `TrackEvent token EventName="LevelStarted"`.
	void TrackEvent(std::string_view token, const AttributionParameters& parameters) override;
	void TrackAdRevenue(const AdRevenue& revenue) override;

private:
	std::string _deviceId; // known once the first session has started
};

} // namespace rooftop
