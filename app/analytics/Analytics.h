/*
 * Carries events out of the game behind the IAnalytics interface: product and token events go to
 * attribution, app events to Firebase. The members supply what is added to an event on its way,
 * and DebugLogEvent can repeat it in the log. The services held by reference aren't owned, so they
 * must outlive this object.
 */
#pragma once

#include "base/container/Lazy.h"
#include "game/analytics/IAnalytics.h"

namespace rooftop {

// Declarations are enough here, since the class only holds references and Lazy members; code that
// calls these services needs their headers.
class IAnalyticsCheatOptions;
class IConfigProviderService;
class IDeviceSettingsProvider;
class IFirebaseAnalyticService;
class IGameFeaturesConfiguration;
class IPerformanceService;
class IUserSampleProvider;
class OstrelAnalyticProvider;
class PlayerSituation;
class ProductEventFilter;

// The ways by which events leave the game. What they tell of the player is asked for at the first event, since most of
// those who know it report events too.
class Analytics final : public IAnalytics
{
public:
	Analytics(IFirebaseAnalyticService& appAnalytics, const IGameFeaturesConfiguration& features,
		Lazy<PlayerSituation> situation, Lazy<OstrelAnalyticProvider> statistics, Lazy<ProductEventFilter> filter,
		Lazy<IPerformanceService> performance, const IUserSampleProvider& samples, const IDeviceSettingsProvider& device,
		Lazy<IAnalyticsCheatOptions> options)
		: _appAnalytics(appAnalytics), _features(features), _situation(std::move(situation)),
		  _statistics(std::move(statistics)), _filter(std::move(filter)), _performance(std::move(performance)),
		  _samples(samples), _device(device), _options(std::move(options)) {}

	void SendProductEvent(std::string_view name, EventData data) override;
	void SendAppEvent(std::string_view name, const EventData& data) override;
	// Sends just the given data, while SendAppEvent adds the statistics and the performance score
	// first and then calls this.
	void AppEvent(std::string_view name, const EventData& data) override;
	void SendTokenEvent(std::string_view name, Text AttributionEventsConfig::*token) override;

protected:
	bool TracksTapsOnBlockedRewards() const override;

private:
	// Null data stands for an event without any, as token events are.
	void DebugLogEvent(std::string_view tag, std::string_view name, const EventData* data = nullptr) const;

	IFirebaseAnalyticService& _appAnalytics;
	const IGameFeaturesConfiguration& _features;
	Lazy<PlayerSituation> _situation;
	Lazy<OstrelAnalyticProvider> _statistics;
	Lazy<ProductEventFilter> _filter;
	Lazy<IPerformanceService> _performance;
	const IUserSampleProvider& _samples;
	const IDeviceSettingsProvider& _device;
	Lazy<IAnalyticsCheatOptions> _options;
};

} // namespace rooftop
