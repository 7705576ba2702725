/*
 * Starts the attribution service, passes events to it and gives the device's id to the crash
 * reporter. Initialize keeps the config, whose presence lets events through from then on. The
 * methods for product and funnel events pick their token from it and end in TrackEvent.
 */
#include "app/analytics/AttributionAnalytics.h"

#include "base/Context.h"
#include "base/text/Format.h"
#include "engine/phone/ICrashReporter.h"
#include "game/analytics/AttributionEventsConfig.h"
#include "studio/DevLogs.h"

namespace rooftop {

namespace {

void SetCrashReporterUserId(const std::string& id)
{
	// An empty id leaves the reporter's user as it was.
	if (id.empty())
		return;
	DevLogs::Log(Format("[Attribution]: The crash reporter's user becomes {0}", id));
	ICrashReporter& reporter = ICrashReporter::Current();
	reporter.SetUser({id, "", ""});
	DevLogs::Log(Format("[Attribution]: The crash reporter's user is {0}", reporter.User().Id));
}

} // namespace

AttributionAnalytics& AttributionAnalytics::Current() { return Context::Current().Get<AttributionAnalytics>(); }

void AttributionAnalytics::Initialize(std::shared_ptr<const AttributionEventsConfig> config)
{
	if (IsInitialized())
		return;
	// Kept before the service starts, so that IsInitialized() already holds if the service answers
	// at once. The config must not be null, since its token is read below.
	_config = std::move(config);
	IAttribution& service = IAttribution::Current();
	// Both listeners are in place before Start, or an early answer could be missed. A failed
	// session still gives the device's id.
	_sessionStarted = service.SessionStarted.Subscribe([](const std::string& deviceId) {
		DevLogs::Log("[Attribution]: A session is tracked");
		SetCrashReporterUserId(deviceId);
	});
	_sessionFailed = service.SessionFailed.Subscribe([](const std::string& deviceId, const std::string& message) {
		DevLogs::Log(Format("[Attribution]: The session can't be tracked. Message: {0}", message));
		SetCrashReporterUserId(deviceId);
	});
	service.Start({.AppToken = std::string(_config->AppToken.View())});
	SetCrashReporterUserId(service.DeviceId());
}

void AttributionAnalytics::TrackProductEvent(const AttributionParameters& parameters) const
{
	// TrackEvent tests this again, but the token is read from the config before that call.
	if (IsInitialized())
		TrackEvent(_config->ProductEventToken.View(), parameters);
}

void AttributionAnalytics::TrackDebugTechFunnelEvent(const AttributionParameters& parameters) const
{
	if (IsInitialized())
		TrackEvent(_config->DebugTechFunnelEventToken.View(), parameters);
}

void AttributionAnalytics::TrackEvent(std::string_view token, const AttributionParameters& parameters) const
{
	if (IsInitialized())
		IAttribution::Current().TrackEvent(token, parameters);
}

} // namespace rooftop
