/*
 * Declares the lookup of the current calendar view. It keeps a reference to the provider, which
 * must outlive it.
 */
#pragma once

#include "metagame/config/dailyrewards/IDailyRewardViewConfiguration.h"

namespace rooftop {

class IGameConfigProvider;

class DailyRewardViewConfiguration final : public IDailyRewardViewConfiguration
{
public:
	explicit DailyRewardViewConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	const DailyRewardViewConfig& Get() const override;

private:
	IGameConfigProvider& _provider;
};

} // namespace rooftop
