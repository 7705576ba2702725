/*
 * Applies one change to a number: with a `Stat.Value` of 3, 10 becomes 13, 7 or 30.
 */
#include "game/units/StatOperation.h"

namespace rooftop {

DESCRIBE(StatOperationModel, Operation, Stat)

float StatOperationModel::DoOperation(float value) const
{
	switch (Operation)
	{
		case StatOperation::Plus: return value + Stat.Value;
		case StatOperation::Minus: return value - Stat.Value;
		case StatOperation::Multiplie: return value * Stat.Value;
	}
	// Only a number outside the enum gets here, and changes nothing.
	return value;
}

} // namespace rooftop
