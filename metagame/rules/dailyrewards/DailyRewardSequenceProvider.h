/*
 * Declares the lookup that turns a calendar id into a working DailyRewardSequence. The objects it
 * returns use the configuration and clock held here, so these must outlive them too.
 */
#pragma once

#include "metagame/rules/dailyrewards/IDailyRewardSequenceProvider.h"

namespace rooftop {

class IDailyRewardSequenceConfiguration;
class IDateTimeProvider;
class IGameStateStorage;

class DailyRewardSequenceProvider final : public IDailyRewardSequenceProvider
{
public:
	DailyRewardSequenceProvider(IGameStateStorage& storage, IDailyRewardSequenceConfiguration& configuration,
		const IDateTimeProvider& clock)
		: _storage(storage), _configuration(configuration), _clock(clock) {}

	DailyRewardSequence Get(DailyRewardSequenceId dailyRewardSequenceId) const override;

private:
	IGameStateStorage& _storage;
	// Not const, because the DailyRewardSequence constructor asks for a configuration it may
	// change.
	IDailyRewardSequenceConfiguration& _configuration;
	const IDateTimeProvider& _clock;
};

} // namespace rooftop
