/*
 * Declares the service that asks for a rating at most as often as the configuration allows.
 * NeedShowRateUs only looks and changes nothing, so it can be called freely; TryShowRateUs makes
 * the same check itself and needs no call before it.
 */
#pragma once

#include "game/flow/IRateUsService.h"

namespace rooftop {

class ICampaignLevelProvider;
class ICampaignStatsProvider;
class IDateTimeProvider;
class IRateUsConfiguration;
class IReviewService;

class RateUsService final : public IRateUsService
{
public:
	RateUsService(IReviewService& reviews, const IRateUsConfiguration& configuration, const ICampaignLevelProvider& levels,
		const ICampaignStatsProvider& stats, const IDateTimeProvider& clock)
		: _reviews(reviews), _configuration(configuration), _levels(levels), _stats(stats), _clock(clock) {}

	bool NeedShowRateUs() const override;
	bool DoNotBlockAds() const override;
	void TryShowRateUs() override;

private:
	bool WasAskedToday() const;

	IReviewService& _reviews;
	const IRateUsConfiguration& _configuration;
	const ICampaignLevelProvider& _levels;
	const ICampaignStatsProvider& _stats;
	const IDateTimeProvider& _clock;
	bool _wasAsked = false; // in this run
};

} // namespace rooftop
