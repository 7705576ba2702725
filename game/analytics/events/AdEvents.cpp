/*
 * Turns what happens to ads into named analytics events. The methods keep nothing between calls:
 * they attach their arguments as key and value pairs and pass them straight to a sender. Reports
 * about watching an ad also read the device's memory at that moment, while load results carry the
 * ad unit and a written-out record instead.
 */
#include "base/records/Json.h"
#include "engine/phone/AdInfo.h"
#include "game/analytics/AttributionEventsConfig.h"
#include "game/analytics/IAnalytics.h"
#include "metagame/config/ads/AdType.h"
#include "studio/phone/AndroidDevice.h"

namespace rooftop {

void IAnalytics::AdWatchTriggered(std::string_view placement, AdType type, bool isAdReady)
{
	SendProductEvent("AdWatchTriggered", {{"RAM", AndroidDevice::GetDeviceTotalMemoryMb()}, {"Type", type},
		{"Placement", placement}, {"IsAdReady", isAdReady}});
}

void IAnalytics::AdWatched(std::string_view adUnitId, std::string_view placement, AdType type)
{
	SendProductEvent("AdWatched", {{"RAM", AndroidDevice::GetDeviceTotalMemoryMb()}, {"AdUnitId", adUnitId},
		{"Type", type}, {"Placement", placement}});
}

void IAnalytics::AdWatchPaid(std::string_view adUnitId, std::string_view placement, AdType type, double revenue)
{
	SendProductEvent("AdWatchPaid", {{"RAM", AndroidDevice::GetDeviceTotalMemoryMb()}, {"AdUnitId", adUnitId},
		{"Type", type}, {"Placement", placement}, {"Revenue", revenue}});
}

void IAnalytics::AdWatchFailed(std::string_view adUnitId, std::string_view placement, AdType type,
	std::string_view reason)
{
	SendProductEvent("AdWatchFailed", {{"RAM", AndroidDevice::GetDeviceTotalMemoryMb()}, {"AdUnitId", adUnitId},
		{"Type", type}, {"Placement", placement}, {"Reason", reason}});
}

// WriteDocument turns the whole record into one value under a single key, so a field added to
// AdInfo changes that value and not the keys of the event.
void IAnalytics::AdLoaded(std::string_view adUnitId, const AdInfo& info)
{
	SendProductEvent("AdLoaded", {{"AdUnitId", adUnitId}, {"AdInfo", WriteDocument(info)}});
}

void IAnalytics::AdLoadFailed(std::string_view adUnitId, const ErrorInfo& error)
{
	SendProductEvent("AdLoadFailed", {{"AdUnitId", adUnitId}, {"ErrorInfo", WriteDocument(error)}});
}

// The milestone goes out on two channels under one name. The token sender gets a pointer to the
// config field, so the token itself is not written here.
void IAnalytics::Watched10RewardedAdsInFirstDay()
{
	SendAppEvent("Watched10RewardedInFirstDay");
	SendTokenEvent("Watched10RewardedInFirstDay", &AttributionEventsConfig::Watched10RewardedInFirstDayEventToken);
}

void IAnalytics::PlayerHasBeenInactive3TimesIn72Hours()
{
	SendAppEvent("PlayerHasBeenInactive3TimesIn72Hours");
	SendProductEvent("PlayerHasBeenInactive3TimesIn72Hours");
}

void IAnalytics::AdsWatchedOptimization() { SendAppEvent("AdsWatchedOptimization"); }

} // namespace rooftop
