/*
 * Passes one ad payment on to three receivers: attribution, Firebase and the game's own analytics.
 * Each gets the same dollars, unit and placement.
 */
#include "game/ads/showing/AdRevenueReporter.h"

#include "engine/phone/AdInfo.h"
#include "engine/phone/IAttribution.h"
#include "game/analytics/IAnalytics.h"
#include "metagame/config/ads/AdType.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "studio/online/IFirebaseAnalyticService.h"

namespace rooftop {

namespace {

constexpr const char* Mediation = "mediation"; // by this name the studio knows where its ads come from

} // namespace

void AdRevenueReporter::Report(const std::string& unit, const AdInfo& ad, double dollars, AdType type) const
{
	const std::string network(ad.NetworkName.View());
	const std::string placement(ad.Placement.View());
	const std::string format(ad.AdFormat.View());
	// The AdType parameter holds the service's format text. The type argument goes to the game's
	// analytics alone.
	IAttribution::Current().TrackAdRevenue({.Source = Mediation,
		.Revenue = dollars,
		.Currency = "USD",
		.Network = network,
		.AdUnit = unit,
		.Placement = placement,
		.Parameters = {{"AdType", format}, {"Level", std::to_string(_campaign.CurrentCampaignPlusSideLevel())}}});
	// Firebase knows this event name and reads the revenue from value together with currency, so
	// these words can't be renamed freely.
	_appAnalytics.SendEvent("ad_impression",
		{{"ad_platform", Mediation}, {"ad_source", network}, {"ad_unit_name", unit}, {"ad_format", format},
			{"value", dollars}, {"placement", placement}, {"currency", "USD"}});
	_analytics.AdWatchPaid(unit, placement, type, dollars);
}

} // namespace rooftop
