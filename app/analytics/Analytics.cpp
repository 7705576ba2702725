/*
 * Sends the game's events by two services: product and token events through AttributionAnalytics,
 * app events through Firebase. Product events are joined with the player's situation, and app
 * events sent by SendAppEvent with default statistics, before they leave. What was handed over
 * then goes to DebugLogEvent, which writes it to the log if the cheat options ask for that.
 */
#include "app/analytics/Analytics.h"

#include "app/analytics/AttributionAnalytics.h"
#include "app/analytics/IUserSampleProvider.h"
#include "app/analytics/OstrelAnalyticProvider.h"
#include "app/analytics/PlayerSituation.h"
#include "app/analytics/ProductEventFilter.h"
#include "app/storage/IDeviceSettingsProvider.h"
#include "app/testing/IAnalyticsCheatOptions.h"
#include "base/text/Format.h"
#include "game/analytics/AttributionEventsConfig.h"
#include "game/core/IPerformanceService.h"
#include "game/core/TryTo.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "studio/DevLogs.h"
#include "studio/online/IFirebaseAnalyticService.h"

namespace rooftop {

void Analytics::SendProductEvent(std::string_view name, EventData data)
{
	TryTo(name, [&] {
		// An excluded event leaves before anything about the player is asked for.
		if (_filter->IsExcluded(name))
			return;
		// Both values must be set before the merge below to be part of the JSON. The data is this
		// method's own copy, so the caller's stays as it was.
		data.Set("Sample", static_cast<int>(_samples.Get()));
		data.Set("LocaleCountry", _device.GetDeviceLocaleCountryCode());
		EventData all = _situation->Get();
		all.AddMissing(data);
		std::string text = all.ToJson();
		// Built before the next statement moves the text away, so that the log can show the same
		// JSON.
		const EventData sent{{"EventName", name}, {"EventData", text}};
		AttributionAnalytics::Current().TrackProductEvent({{"EventName", std::string(name)}, {"EventData", std::move(text)}});
		DebugLogEvent("[Product event]", name, &sent);
	});
}

void Analytics::SendAppEvent(std::string_view name, const EventData& data)
{
	TryTo(name, [&] {
		EventData all = _statistics->GetDefaultStatistic();
		all.AddMissing(data);
		all.Add("PerformanceScore", static_cast<int>(_performance->PerformanceScore()));
		AppEvent(name, all);
	});
}

void Analytics::AppEvent(std::string_view name, const EventData& data)
{
	// This method can be called without TryTo around it, so it catches exceptions itself: a failed
	// event ends in two warnings.
	try
	{
		std::vector<EventParameter> parameters;
		// Visit hands over each value in its plain type, and the parameter is built from that.
		for (const auto& [key, value] : data.Entries)
			value.Visit([&](const auto& plain) { parameters.emplace_back(key, plain); });
		_appAnalytics.SendEvent(name, parameters);
		DebugLogEvent("[App event]", name, &data);
	}
	catch (const std::exception& error)
	{
		DevLogs::LogWarning(Format("The app event {0} can't be sent.", name));
		DevLogs::LogWarning(error.what());
	}
}

void Analytics::SendTokenEvent(std::string_view name, Text AttributionEventsConfig::*token)
{
	TryTo(name, [&] {
		const AttributionAnalytics& attribution = AttributionAnalytics::Current();
		// Before its start, attribution has a null Config(), and the token is read through it
		// below.
		if (!attribution.IsInitialized())
			return;
		attribution.TrackEvent((attribution.Config()->*token).View());
		DebugLogEvent("[Token event]", name);
	});
}

bool Analytics::TracksTapsOnBlockedRewards() const { return _features.Get().TrackTapsOnBlockedBattlePassReward; }

void Analytics::DebugLogEvent(std::string_view tag, std::string_view name, const EventData* data) const
{
	// Tested first, so that the JSON is built only when it will be logged.
	if (!_options->LogAnalyticsEvents())
		return;
	DevLogs::Log(data ? Format("{0}: {1}, data = {2}", tag, name, data->ToJson()) : Format("{0}: {1}", tag, name));
}

} // namespace rooftop
