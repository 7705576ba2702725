/*
 * Declares the start-up step that compares the configured calendars with the saved ones. It holds
 * references to the storage it changes and the configuration it reads, and both must outlive it.
 */
#pragma once

#include "metagame/rules/dailyrewards/IDailyRewardSequenceInitializeService.h"

namespace rooftop {

class IDailyRewardSequenceConfiguration;
class IGameStateStorage;

class DailyRewardSequenceInitializeService final : public IDailyRewardSequenceInitializeService
{
public:
	DailyRewardSequenceInitializeService(IGameStateStorage& storage,
		const IDailyRewardSequenceConfiguration& configuration)
		: _storage(storage), _configuration(configuration) {}

	void RefreshDailyRewards() override;

private:
	IGameStateStorage& _storage;
	const IDailyRewardSequenceConfiguration& _configuration;
};

} // namespace rooftop
