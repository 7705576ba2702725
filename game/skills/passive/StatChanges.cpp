/*
 * Turns authored operations into decorators once, so that the same objects can be added to any
 * number of storages and later removed from them.
 */
#include "game/skills/passive/StatChanges.h"

#include "game/units/IStatsStorage.h"
#include "game/units/StatOperation.h"

namespace rooftop {

StatChanges::StatChanges(const List<StatOperationModel>& operations)
{
	// Whatever isn't Multiplie counts as a sum. A stat of 100 with +20 and a factor of 1.5 becomes
	// 180, in whichever order they were authored.
	for (const StatOperationModel& operation : operations)
		(operation.Operation == StatOperation::Multiplie ? _factors : _sums)
			.push_back(std::make_shared<UpdateStatsDecorator>(UpdateStatsDecorator{{operation}}));
}

void StatChanges::AddTo(IStatsStorage& stats) const
{
	RemoveFrom(stats);
	for (const auto& sum : _sums)
		stats.AddFirstModificator(sum);
	for (const auto& factor : _factors)
		stats.AddLastModificator(factor);
}

void StatChanges::RemoveFrom(IStatsStorage& stats) const
{
	for (const Decorators* changes : {&_sums, &_factors})
		for (const auto& change : *changes)
			stats.RemoveModificator(change);
}

} // namespace rooftop
