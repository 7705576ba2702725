/*
 * Keeps player counters in the saved game state: named stats, cash totals, ad views and slow frame
 * percentages. Stats() fetches the record anew for each access, and each method that changes it
 * ends with a save. Readers compute from the same record, so they see a change at once. Ad views
 * of the three kinds are counted apart: none of the Watch methods touches the counter of another.
 */
#include "metagame/rules/player/InternalStatsProvider.h"

#include "base/AssertUtils.h"
#include "base/maths/Maths.h"
#include "base/maths/Saturate.h"
#include "metagame/rules/game/IDateTimeProvider.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/CampaignProgressState.h"
#include "metagame/state/GameState.h"
#include "metagame/state/InternalStatsState.h"

namespace rooftop {

namespace {

// Copies the value out, so that the caller holds nothing that points into the map. An empty result
// means that the placement has no entry, which differs from a stored 0.
template<class Value>
std::optional<Value> ValueOf(const Map<InterstitialPlacementName, Value>& map,
	InterstitialPlacementName placement)
{
	const Value* value = map.Find(placement);
	return value ? std::optional(*value) : std::nullopt;
}

} // namespace

int InternalStatsProvider::GetStatValue(const std::string& statName) const
{
	AssertUtils::NotEmpty(statName, "statName");
	const int* value = Stats().Data.Find(statName);
	// A lookup with Find leaves the map as it is, so asking for an unknown name adds no entry to
	// the save.
	return value ? *value : 0;
}

void InternalStatsProvider::IncrementStatValue(const std::string& statName)
{
	AssertUtils::NotEmpty(statName, "statName");
	CountUp(Stats().Data[statName]);
	_storage.Save();
}

void InternalStatsProvider::IncrementCumulativeIncome(int amount)
{
	// Saturated, so that a large total stays at the limit of int and doesn't wrap around to a
	// negative one.
	Stats().CumulativeIncome = SaturatedAdd(Stats().CumulativeIncome, amount);
	_storage.Save();
}

void InternalStatsProvider::IncrementCumulativeExpense(int amount)
{
	Stats().CumulativeExpense = SaturatedAdd(Stats().CumulativeExpense, amount);
	_storage.Save();
}

void InternalStatsProvider::WatchAd()
{
	CountUp(Stats().AdWatchedCount);
	_storage.Save();
}

void InternalStatsProvider::WatchRewardedAd()
{
	CountUp(Stats().RewardedAdWatchedCount);
	// The level is copied at the moment of watching and doesn't follow the campaign later.
	Stats().RewardedAdLastWatchedAtCampaignLevel = _storage.Get().CampaignProgress->CurrentLevel;
	Stats().LastRewardedWatched = _clock.UtcNow();
	_storage.Save();
}

void InternalStatsProvider::WatchInterstitialAd(InterstitialPlacementName placement)
{
	// Counts the show only. Its time is written apart, by WriteLastInterstitialShowTime, so a
	// caller that needs both must call both.
	CountUp(Stats().InterstitialShowCount[placement]);
	_storage.Save();
}

void InternalStatsProvider::AddSlowFrameRatio(int campaignLevel, double slowFrameRatio)
{
	// Stored as a whole percent: 0.137 becomes 14. A second ratio for the same level replaces the
	// first.
	Stats().SlowFrameRatio[campaignLevel] = RoundToInt(slowFrameRatio * 100);
	_storage.Save();
}

std::optional<int> InternalStatsProvider::GetAvgSlowFrameRatio(int campaignLevel) const
{
	double sum = 0;
	int count = 0;
	// Each level weighs the same, and levels below 1 are left out. With 10 at level 1, 20 at level
	// 2 and 60 at level 5, the average up to level 3 is (10 + 20) / 2 = 15.
	for (const auto& [level, ratio] : Stats().SlowFrameRatio)
		if (level >= 1 && level <= campaignLevel)
		{
			sum += ratio;
			++count;
		}
	// With no level in range there is no average, and the check also keeps the division from a
	// count of 0.
	return count > 0 ? std::optional(RoundToInt(sum / count)) : std::nullopt;
}

int InternalStatsProvider::CumulativeIncome() const { return Stats().CumulativeIncome; }
int InternalStatsProvider::CumulativeExpense() const { return Stats().CumulativeExpense; }
int InternalStatsProvider::AdWatchedCount() const { return Stats().AdWatchedCount; }
int InternalStatsProvider::RewardedAdWatchedCount() const { return Stats().RewardedAdWatchedCount; }

int InternalStatsProvider::InterstitialAdWatchedCount() const
{
	int sum = 0;
	// The total is not stored but added up over the placements, so it can't drift from their
	// counts.
	for (const auto& [placement, count] : Stats().InterstitialShowCount)
		sum = SaturatedAdd(sum, count);
	return sum;
}

int InternalStatsProvider::RewardedAdLastWatchedAtCampaignLevel() const
{
	return Stats().RewardedAdLastWatchedAtCampaignLevel;
}

std::optional<DateTime> InternalStatsProvider::TryGetLastInterstitialShowTime(
	InterstitialPlacementName placement) const
{
	return ValueOf(Stats().LastInterstitialShowTime, placement);
}

std::optional<int> InternalStatsProvider::TryGetInterstitialShowCount(InterstitialPlacementName placement) const
{
	return ValueOf(Stats().InterstitialShowCount, placement);
}

void InternalStatsProvider::WriteLastInterstitialShowTime(InterstitialPlacementName placement)
{
	Stats().LastInterstitialShowTime[placement] = _clock.UtcNow();
	_storage.Save();
}

InternalStatsState& InternalStatsProvider::Stats() const
{
	return *_storage.Get().InternalStats;
}

} // namespace rooftop
