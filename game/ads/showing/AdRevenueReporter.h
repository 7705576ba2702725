/*
 * Declares the reporter that ad classes share to announce revenue. It keeps no state between
 * reports.
 */
#pragma once

#include <string>

namespace rooftop {

class IAnalytics;
class ICampaignLevelProvider;
class IFirebaseAnalyticService;
enum class AdType;
struct AdInfo;

// Tells all who count it what an ad has paid.
class AdRevenueReporter
{
public:
	AdRevenueReporter(IAnalytics& analytics, IFirebaseAnalyticService& appAnalytics, const ICampaignLevelProvider& campaign)
		: _analytics(analytics), _appAnalytics(appAnalytics), _campaign(campaign) {}

	void Report(const std::string& unit, const AdInfo& ad, double dollars, AdType type) const;

private:
	// Held by reference, so all three must outlive the reporter and the ads that report through
	// it.
	IAnalytics& _analytics;
	IFirebaseAnalyticService& _appAnalytics;
	const ICampaignLevelProvider& _campaign;
};

} // namespace rooftop
