/*
 * Declares the calendar lookup over a provider that it refers to but doesn't own, so the provider
 * must outlive it. The testers' settings are the one state it holds itself.
 */
#pragma once

#include "metagame/config/dailyrewards/DailyRewardCheatConfig.h"
#include "metagame/config/dailyrewards/IDailyRewardSequenceConfiguration.h"

namespace rooftop {

class IGameConfigProvider;

class DailyRewardSequenceConfiguration final : public IDailyRewardSequenceConfiguration
{
public:
	explicit DailyRewardSequenceConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	const DailyRewardSequenceConfig& Get(DailyRewardSequenceId dailyRewardSequenceId) const override;
	std::vector<DailyRewardSequenceId> GetAllDailyRewardIds() const override;
	DailyRewardCheatConfig& GetCheatConfig() override { return _cheatConfig; }

private:
	IGameConfigProvider& _provider;
	// Lives in this object and not in the game config; GetCheatConfig hands it out by reference,
	// so a change is seen by whoever asks next.
	DailyRewardCheatConfig _cheatConfig;
};

} // namespace rooftop
