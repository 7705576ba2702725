/*
 * Works out where the player stands in a calendar from two saved things: the log of collected days
 * and a timer. The day to collect follows from the last log entry, and the timer tells whether it
 * is ready. Claiming adds to the log and restarts the timer, but gives nothing and doesn't save.
 */
#include "metagame/rules/dailyrewards/DailyRewardSequence.h"

#include "metagame/config/Lookup.h"
#include "metagame/config/dailyrewards/DailyRewardCheatConfig.h"
#include "metagame/config/dailyrewards/DailyRewardSequenceConfig.h"
#include "metagame/config/dailyrewards/IDailyRewardSequenceConfiguration.h"
#include "metagame/rules/game/IDateTimeProvider.h"
#include "metagame/state/DailyRewardSequenceSetState.h"

namespace rooftop {

// The timer is made from _state, because the parameter has been moved from by then; this needs
// _state to stay declared before _timer. It shares the saved timer's state.
DailyRewardSequence::DailyRewardSequence(std::shared_ptr<DailyRewardSequenceState> state,
	IDailyRewardSequenceConfiguration& configuration, const IDateTimeProvider& clock)
	: _state(std::move(state)), _configuration(&configuration), _clock(&clock), _timer(_state->Timer.Share(), clock) {}

DailyRewardSequenceId DailyRewardSequence::DailyRewardSequenceId() const { return _state->DailyRewardSequenceId; }

const DailyRewardSequenceConfig& DailyRewardSequence::SequenceConfig() const
{
	return _configuration->Get(DailyRewardSequenceId());
}

const List<Owned<DailyRewardConfig>>& DailyRewardSequence::DailyRewardSet() const
{
	return SequenceConfig().DailyRewardSet;
}

const List<CollectRewardLogEntry>& DailyRewardSequence::CollectedRewardsLog() const
{
	return _state->CollectedRewardsLog;
}

int DailyRewardSequence::LastCollectedDay() const
{
	const List<CollectRewardLogEntry>& log = CollectedRewardsLog();
	// Reads the last entry, not the highest: after days 1, 2 and 3 the answer is 3, and
	// CurrentDay() is 4.
	return log.IsEmpty() ? 0 : log[log.Count() - 1].RewardLevel;
}

const IDailyRewardContentInfo* DailyRewardSequence::CurrentDailyRewardContent() const
{
	// Searches by day number, not by position. With days 1 to 7 configured and 7 collected, it
	// looks for 8 and finds null.
	return FindFirst(DailyRewardSet(), &DailyRewardConfig::Day, CurrentDay());
}

// A timer that was never started counts as ready, so the first day needs no waiting.
bool DailyRewardSequence::HasRewardToCollect() const { return _timer.IsExpired() || !_timer.IsStarted(); }

void DailyRewardSequence::ClaimDailyReward(bool useAlternateReward)
{
	if (IsAllRewardsCollected())
		throw InvalidOperationException("Can't get current reward. All rewards has been collected.");
	// CurrentDay() is read before the entry is added; afterwards it already means the next day.
	_state->CollectedRewardsLog.Add({CurrentDay(), useAlternateReward});
	_timer.Start(TimeUntilNextDay());
}

Duration DailyRewardSequence::TimeUntilNextDay() const
{
	const DailyRewardCheatConfig& cheats = _configuration->GetCheatConfig();
	if (cheats.UseCustomDelay)
		return Duration::FromMinutes(cheats.DailyRewardTimerMinutes);
	// Runs to the next midnight in UTC, not for 24 hours from the claim: at 21:30 it is two and a
	// half hours, and at midnight exactly a whole day.
	return Duration::FromDays(1) - _clock->UtcNow().TimeOfDay();
}

// Answers the old value of the flag and clears it in one step.
bool DailyRewardSequence::TryFirstEnter() { return std::exchange(_state->IsFirstEnter, false); }

} // namespace rooftop
