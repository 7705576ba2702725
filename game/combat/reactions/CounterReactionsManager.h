/*
 * Keeps the counter reactions a unit can answer with, in the order they were added.
 */
#pragma once

#include "game/combat/CounterReactions.h"

#include <vector>

namespace rooftop {

class CounterReactionsManager final : public ICounterReactionsManager
{
public:
	explicit CounterReactionsManager(IUnit& unit) : _unit(unit) {}

	void Run(const CounterReactionConfig& config) override;
	void Add(const UnitCounterReactionConfig& config) override { _answers.push_back(&config); }
	void Remove(const UnitCounterReactionConfig& config) override;

private:
	IUnit& _unit;
	// Not owned: a configuration has to live until it is removed.
	std::vector<const UnitCounterReactionConfig*> _answers;
};

} // namespace rooftop
