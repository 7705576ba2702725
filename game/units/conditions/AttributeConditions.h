#pragma once

#include "base/records/Describe.h"
#include "game/units/AttributeConditionOperator.h"
#include "game/units/IAttributeCondition.h"
#include "game/units/UnitAttribute.h"

#include <vector>

namespace rooftop {

struct AttributesCondition final : IAttributeCondition
{
	UnitAttribute Attribute;
	AttributeConditionOperator Operator = AttributeConditionOperator::Included;

	bool IsPassed(std::span<const UnitAttribute> attributes) const override;
	std::span<const UnitAttribute> Attributes() const override { return {&Attribute, 1}; }

	DESCRIBED(AttributesCondition)
};

// All hold. So does an empty list.
struct AttributesAndCondition final : IAttributeCondition
{
	List<Owned<IAttributeCondition>> AndConditions = Empty;

	bool IsPassed(std::span<const UnitAttribute> attributes) const override;
	std::span<const UnitAttribute> Attributes() const override;

	DESCRIBED(AttributesAndCondition)

private:
	mutable std::vector<UnitAttribute> _attributes; // of all of them, once somebody has asked
};

// At least one holds. An empty list doesn't.
struct AttributesOrCondition final : IAttributeCondition
{
	List<Owned<IAttributeCondition>> OrConditions = Empty;

	bool IsPassed(std::span<const UnitAttribute> attributes) const override;
	std::span<const UnitAttribute> Attributes() const override;

	DESCRIBED(AttributesOrCondition)

private:
	mutable std::vector<UnitAttribute> _attributes;
};

} // namespace rooftop
