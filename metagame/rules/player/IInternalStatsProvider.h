#pragma once

#include "base/ids/InterstitialPlacementName.h"
#include "base/time/DateTime.h"

#include <optional>
#include <string>

namespace rooftop {

// Counters of what the player did, earned and watched. Each change is saved.
class IInternalStatsProvider
{
public:
	virtual ~IInternalStatsProvider() = default;

	virtual int GetStatValue(const std::string& statName) const = 0; // 0 if it was never counted
	virtual void IncrementStatValue(const std::string& statName) = 0;
	virtual void IncrementCumulativeIncome(int amount) = 0;
	virtual void IncrementCumulativeExpense(int amount) = 0;
	virtual void WatchAd() = 0;
	virtual void WatchRewardedAd() = 0;
	virtual void WatchInterstitialAd(InterstitialPlacementName placement) = 0;

	// The share of slow frames at a campaign level, from 0 to 1, and what it was on average up to a level, in
	// percent; none before the first one.
	virtual void AddSlowFrameRatio(int campaignLevel, double slowFrameRatio) = 0;
	virtual std::optional<int> GetAvgSlowFrameRatio(int campaignLevel) const = 0;

	virtual int CumulativeIncome() const = 0;  // of cash
	virtual int CumulativeExpense() const = 0;
	virtual int AdWatchedCount() const = 0;
	virtual int RewardedAdWatchedCount() const = 0;
	virtual int InterstitialAdWatchedCount() const = 0;
	virtual int RewardedAdLastWatchedAtCampaignLevel() const = 0;
	virtual std::optional<DateTime> TryGetLastInterstitialShowTime(
		InterstitialPlacementName placement) const = 0;
	virtual std::optional<int> TryGetInterstitialShowCount(InterstitialPlacementName placement) const = 0;
	virtual void WriteLastInterstitialShowTime(InterstitialPlacementName placement) = 0;
};

} // namespace rooftop
