#pragma once

#include "base/events/Event.h"

#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace rooftop {

struct AttributionSettings
{
	std::string AppToken;
	bool IsProduction = true;
	bool LogsErrorsOnly = true;
	bool SendsInBackground = true;
	bool BuffersEvents = false;
	bool ReadsAdvertisingInfo = true;
	bool ReadsAdServicesInfo = true;
};

using AttributionParameters = std::vector<std::pair<std::string, std::string>>;

struct AdRevenue
{
	std::string Source;
	double Revenue = 0;
	std::string Currency;
	std::string Network;
	std::string AdUnit;
	std::string Placement;
	AttributionParameters Parameters;
};

// Tells the studio which advertisement brought a player, and what the player does.
class IAttribution
{
public:
	static IAttribution& Current();
	virtual ~IAttribution() = default;

	virtual void Start(const AttributionSettings& settings) = 0;

	// The service's own id of the device; empty until it knows one.
	virtual std::string DeviceId() const = 0;
	Event<std::string> SessionStarted;             // device id
	Event<std::string, std::string> SessionFailed; // device id, message

	// Adds a value that goes with every later session.
	virtual void AddSessionParameter(std::string_view name, std::string_view value) = 0;

	virtual void TrackEvent(std::string_view token, const AttributionParameters& parameters) = 0;
	virtual void TrackAdRevenue(const AdRevenue& revenue) = 0;
};

} // namespace rooftop
