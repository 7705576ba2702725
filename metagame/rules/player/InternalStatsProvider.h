/*
 * Declares the stats provider that works directly on the saved game state. It has no cache: the
 * storage supplies the record and receives the saves, while the clock stamps rewarded and
 * interstitial ads.
 */
#pragma once

#include "metagame/rules/player/IInternalStatsProvider.h"

namespace rooftop {

class IDateTimeProvider;
class IGameStateStorage;
struct InternalStatsState;

class InternalStatsProvider final : public IInternalStatsProvider
{
public:
	// Both are kept by reference and must outlive the provider.
	InternalStatsProvider(IGameStateStorage& storage, IDateTimeProvider& clock)
		: _storage(storage), _clock(clock) {}

	int GetStatValue(const std::string& statName) const override;
	void IncrementStatValue(const std::string& statName) override;
	void IncrementCumulativeIncome(int amount) override;
	void IncrementCumulativeExpense(int amount) override;
	void WatchAd() override;
	void WatchRewardedAd() override;
	void WatchInterstitialAd(InterstitialPlacementName placement) override;
	void AddSlowFrameRatio(int campaignLevel, double slowFrameRatio) override;
	std::optional<int> GetAvgSlowFrameRatio(int campaignLevel) const override;
	int CumulativeIncome() const override;
	int CumulativeExpense() const override;
	int AdWatchedCount() const override;
	int RewardedAdWatchedCount() const override;
	int InterstitialAdWatchedCount() const override;
	int RewardedAdLastWatchedAtCampaignLevel() const override;
	std::optional<DateTime> TryGetLastInterstitialShowTime(InterstitialPlacementName placement) const override;
	std::optional<int> TryGetInterstitialShowCount(InterstitialPlacementName placement) const override;
	void WriteLastInterstitialShowTime(InterstitialPlacementName placement) override;

private:
	// Const, yet gives a record that can be changed, as readers and writers share it. Don't keep
	// the reference in a field: asking each time follows the storage if it comes to hold another
	// state.
	InternalStatsState& Stats() const;

	IGameStateStorage& _storage;
	IDateTimeProvider& _clock;
};

} // namespace rooftop
