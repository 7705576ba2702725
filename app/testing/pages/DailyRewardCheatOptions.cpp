/*
 * Lets testers reset the calendar of daily rewards, shorten the wait for the next one and collect
 * the current one. Reset and WaitTenSeconds change the saved state directly and save it
 * themselves, while collecting goes through the service.
 */
#include "app/testing/pages/DailyRewardCheatOptions.h"

#include "app/testing/DebugOptions.h"
#include "metagame/config/dailyrewards/DailyRewardCheatConfig.h"
#include "metagame/config/dailyrewards/IDailyRewardSequenceConfiguration.h"
#include "metagame/rules/dailyrewards/IDailyRewardSequenceService.h"
#include "metagame/rules/game/IDateTimeProvider.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/DailyRewardSequenceSetState.h"
#include "metagame/state/GameState.h"
#include "metagame/state/TimerState.h"

namespace rooftop {

void DailyRewardCheatOptions::ListOptions(DebugOptions& options)
{
	// A reference, so that the options below edit the configuration's own values and not a copy.
	DailyRewardCheatConfig& delay = _configuration.GetCheatConfig();
	options.Group("Daily Reward", 26);
	options.Value("Use Custom Delay", delay.UseCustomDelay);
	options.Value("Daily Reward Timer Minutes", delay.DailyRewardTimerMinutes);
	options.Action("Reset", [this] { Reset(); });
	options.Action("Set timer as 10 second", [this] { WaitTenSeconds(); });
	options.Action("Collect Rewards", [this] { _rewards.CollectCurrentDailyReward(DailyRewardSequenceId::Weekly); });
}

// Takes the first calendar and throws if there is none, so callers get a usable reference.
DailyRewardSequenceState& DailyRewardCheatOptions::Calendar()
{
	auto& calendars = _storage.Get().DailyRewardSequenceSet->DailyRewardSequences;
	if (calendars.IsEmpty())
		throw InvalidOperationException("This game has no calendar of daily rewards.");
	return *calendars[0];
}

// Forgets the collected rewards and empties the timer as well, so that no wait from the old round
// is left.
void DailyRewardCheatOptions::Reset()
{
	DailyRewardSequenceState& calendar = Calendar();
	calendar.CollectedRewardsLog.Clear();
	calendar.Timer->Duration = {};
	calendar.Timer->StartTime = {};
	_storage.Save();
}

void DailyRewardCheatOptions::WaitTenSeconds()
{
	TimerState& timer = *Calendar().Timer;
	timer.Duration = Duration::FromSeconds(10);
	// The start has to move along with the duration, or the ten seconds would count from the old
	// start. Used at 12:00:00, the timer ends at 12:00:10.
	timer.StartTime = _clock.UtcNow();
	_storage.Save();
}

} // namespace rooftop
