#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Whether an attribute has to be there, or mustn't be.
enum class AttributeConditionOperator
{
	Included = 0,
	Excluded = 1,
};
ENUM(AttributeConditionOperator, Included, Excluded)

} // namespace rooftop
