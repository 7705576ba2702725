/*
 * Turns attribution calls into notes, with parameters written as name="value". Only `Start` also
 * answers, with an event for a started or a failed session.
 */
#include "engine/phone/AttributionStandIn.h"

namespace rooftop {

namespace {

std::string TextOf(const AttributionParameters& parameters)
{
	std::string text;
	for (const auto& [name, value] : parameters)
		text += " " + name + "=\"" + value + "\"";
	return text;
}

} // namespace

void AttributionStandIn::Start(const AttributionSettings& settings)
{
	Note("Start {0}", settings.AppToken);
	AnswerLater([this] {
		// A failed start leaves the device id as it was, which is empty if none has succeeded
		// before.
		if (Fails)
			return SessionFailed.Raise(_deviceId, "The stand-in was told to fail.");
		// Set before the event, so that listeners asking for `DeviceId` get the new one.
		_deviceId = "stand-in";
		SessionStarted.Raise(_deviceId);
	});
}

void AttributionStandIn::AddSessionParameter(std::string_view name, std::string_view value)
{
	Note("AddSessionParameter {0}=\"{1}\"", name, value);
}

void AttributionStandIn::TrackEvent(std::string_view token, const AttributionParameters& parameters)
{
	Note("TrackEvent {0}{1}", token, TextOf(parameters));
}

void AttributionStandIn::TrackAdRevenue(const AdRevenue& revenue)
{
	Note("TrackAdRevenue {0} {1} {2} {3} {4} {5}{6}", revenue.Source, revenue.Revenue, revenue.Currency, revenue.Network,
		revenue.AdUnit, revenue.Placement, TextOf(revenue.Parameters));
}

} // namespace rooftop
