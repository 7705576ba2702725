/*
 * Declares the page of daily reward cheats, which borrows the saved state, the reward rules, their
 * configuration and the clock.
 */
#pragma once

#include "app/testing/ICheatOptions.h"

namespace rooftop {

class IDailyRewardSequenceConfiguration;
class IDailyRewardSequenceService;
class IDateTimeProvider;
class IGameStateStorage;
struct DailyRewardSequenceState;

// The calendar of daily rewards, and how long its next day takes to come.
class DailyRewardCheatOptions final : public ICheatOptions
{
public:
	DailyRewardCheatOptions(IGameStateStorage& storage, IDailyRewardSequenceService& rewards,
		IDailyRewardSequenceConfiguration& configuration, const IDateTimeProvider& clock)
		: _storage(storage), _rewards(rewards), _configuration(configuration), _clock(clock) {}

	void ListOptions(DebugOptions& options) override;

private:
	// The reference points into the saved state, so whoever changes it has to save afterwards.
	DailyRewardSequenceState& Calendar();
	void Reset();
	void WaitTenSeconds();

	IGameStateStorage& _storage;
	IDailyRewardSequenceService& _rewards;
	// Not const, because the menu edits the delay that it holds.
	IDailyRewardSequenceConfiguration& _configuration;
	const IDateTimeProvider& _clock;
};

} // namespace rooftop
