#pragma once

#include "base/records/Describe.h"
#include "game/units/AttributeConditionOperator.h"
#include "game/units/IAttributeCondition.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

struct AttributesCondition final : IAttributeCondition
{
	UnitAttribute Attribute;
	AttributeConditionOperator Operator = AttributeConditionOperator::Included;

	bool IsPassed(std::span<const UnitAttribute> attributes) const override;
	bool AsksFor(UnitAttribute attribute) const override { return attribute == Attribute; }

	DESCRIBED(AttributesCondition)
};

// All hold. So does an empty list.
struct AttributesAndCondition final : IAttributeCondition
{
	List<Owned<IAttributeCondition>> AndConditions = Empty;

	bool IsPassed(std::span<const UnitAttribute> attributes) const override;
	bool AsksFor(UnitAttribute attribute) const override;

	DESCRIBED(AttributesAndCondition)
};

// At least one holds. An empty list doesn't.
struct AttributesOrCondition final : IAttributeCondition
{
	List<Owned<IAttributeCondition>> OrConditions = Empty;

	bool IsPassed(std::span<const UnitAttribute> attributes) const override;
	bool AsksFor(UnitAttribute attribute) const override;

	DESCRIBED(AttributesOrCondition)
};

} // namespace rooftop
