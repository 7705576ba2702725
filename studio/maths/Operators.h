#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// For content that says how numbers are compared or combined.

enum class LogicOperator
{
	Equal = 0,
	NotEqual = 1,
	More = 2,
	Less = 3,
	MoreOrEqual = 4,
	LessOrEqual = 5,
};
ENUM(LogicOperator, Equal, NotEqual, More, Less, MoreOrEqual, LessOrEqual)

enum class MathOperator
{
	Set = 0, // the second number
	Add = 1,
	Multiply = 2,
	Subtract = 3,
	Divide = 4,
};
ENUM(MathOperator, Set, Add, Multiply, Subtract, Divide)

struct MathUtility
{
	static bool Compare(float first, float second, LogicOperator operation);
	static float Operation(float first, float second, MathOperator operation);
};

} // namespace rooftop
