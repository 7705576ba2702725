#pragma once

#include "base/ids/DailyRewardSequenceId.h"
#include "base/maths/Saturate.h"
#include "base/records/List.h"
#include "metagame/rules/game/Timer.h"

namespace rooftop {

class IDailyRewardSequenceConfiguration;
struct CollectRewardLogEntry;
struct DailyRewardConfig;
struct DailyRewardSequenceConfig;
struct DailyRewardSequenceState;
struct IDailyRewardContentInfo;

// A calendar with a reward for each day. Days that the player misses aren't lost: the next one is always the one after
// the last that was collected. Whoever changes it saves the game.
class DailyRewardSequence
{
public:
	DailyRewardSequence(std::shared_ptr<DailyRewardSequenceState> state,
		IDailyRewardSequenceConfiguration& configuration, const IDateTimeProvider& clock);

	rooftop::DailyRewardSequenceId DailyRewardSequenceId() const;
	const Timer& DailyRewardTimer() const { return _timer; } // until the next day's reward
	const DailyRewardSequenceConfig& SequenceConfig() const;
	const List<Owned<DailyRewardConfig>>& DailyRewardSet() const;
	const List<CollectRewardLogEntry>& CollectedRewardsLog() const;

	int LastCollectedDay() const; // 0 before the first
	int CurrentDay() const { return SaturatedAdd(LastCollectedDay(), 1); }
	const IDailyRewardContentInfo* CurrentDailyRewardContent() const; // null once all are collected
	bool IsAllRewardsCollected() const { return !CurrentDailyRewardContent(); }
	bool HasRewardToCollect() const;                                  // by the timer alone

	void ClaimDailyReward(bool useAlternateReward); // only writes it down, whatever the timer says
	bool TryFirstEnter();                           // true once in a game

private:
	Duration TimeUntilNextDay() const;

	std::shared_ptr<DailyRewardSequenceState> _state;
	IDailyRewardSequenceConfiguration* _configuration;
	const IDateTimeProvider* _clock;
	Timer _timer;
};

} // namespace rooftop
