/*
 * Applies a comparison or an arithmetic operation that is chosen by an enum value at run time.
 */
#include "studio/maths/Operators.h"

#include <cmath>

namespace rooftop {

bool MathUtility::Compare(float first, float second, LogicOperator operation)
{
	// Two NaNs count as equal here, though MoreOrEqual and LessOrEqual still give false for them.
	const bool isEqual = first == second || (std::isnan(first) && std::isnan(second));
	switch (operation)
	{
		case LogicOperator::Equal: return isEqual;
		case LogicOperator::NotEqual: return !isEqual;
		case LogicOperator::More: return first > second;
		case LogicOperator::Less: return first < second;
		case LogicOperator::MoreOrEqual: return first >= second;
		case LogicOperator::LessOrEqual: return first <= second;
	}
	// Reached only by a number outside the enum, which lets the comparison pass.
	return true;
}

float MathUtility::Operation(float first, float second, MathOperator operation)
{
	switch (operation)
	{
		case MathOperator::Set: return second;
		case MathOperator::Add: return first + second;
		case MathOperator::Multiply: return first * second;
		case MathOperator::Subtract: return first - second;
		case MathOperator::Divide: return first / second;
	}
	// An operation outside the enum leaves the first number as it was.
	return first;
}

} // namespace rooftop
