/*
 * Declares the battle pass counter factory. It keeps only a reference to the configuration, which
 * must outlive it, and passes no district to the counters it makes.
 */
#pragma once

#include "metagame/rules/progress/IBattlePassCounterFactory.h"

namespace rooftop {

class IBattlePassSequenceConfiguration;

class BattlePassCounterFactory final : public IBattlePassCounterFactory
{
public:
	explicit BattlePassCounterFactory(const IBattlePassSequenceConfiguration& configuration)
		: _configuration(configuration) {}

	std::unique_ptr<IProgressionCounter> Create(
		std::shared_ptr<ProgressionCounterState> progressionCounterState) override;

private:
	const IBattlePassSequenceConfiguration& _configuration;
};

} // namespace rooftop
