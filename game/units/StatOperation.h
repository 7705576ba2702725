#pragma once

#include "metagame/core/Stat.h"

namespace rooftop {

enum class StatOperation
{
	Plus = 0,
	Minus = 1,
	Multiplie = 2,
};
ENUM(StatOperation, Plus, Minus, Multiplie)

// A change of one stat, as content names it.
struct StatOperationModel
{
	StatOperation Operation = StatOperation::Plus;
	rooftop::Stat Stat; // which, and by how much

	float DoOperation(float value) const;

	DESCRIBED(StatOperationModel)
};

// Changes of a unit's or a skill's stats that come and go together.
struct UpdateStatsDecorator
{
	List<StatOperationModel> Operations; // if several change the same stat, only the first counts
};

} // namespace rooftop
