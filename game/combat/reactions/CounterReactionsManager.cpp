/*
 * Starts the unit's answer to a counter reaction, if it has one and no other reaction is active.
 */
#include "game/combat/reactions/CounterReactionsManager.h"

#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/units/IUnit.h"

#include <algorithm>

namespace rooftop {

void CounterReactionsManager::Remove(const UnitCounterReactionConfig& config)
{
	// Compares addresses: an equal configuration stored elsewhere isn't found, and then nothing
	// happens.
	if (const auto found = std::ranges::find(_answers, &config); found != _answers.end())
		_answers.erase(found);
}

void CounterReactionsManager::Run(const CounterReactionConfig& config)
{
	IUnitReactionManager& reactions = _unit.CombatManager().ReactionManager();
	// The first match wins, so the order of adding counts.
	const auto found = std::ranges::find(_answers, config.CounterReaction, &UnitCounterReactionConfig::CounterReaction);
	if (found != _answers.end() && !reactions.HasActive())
		reactions.TryStart((*found)->Reactions.Items());
}

} // namespace rooftop
