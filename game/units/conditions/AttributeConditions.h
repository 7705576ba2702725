/*
 * Declares conditions on the attributes of a unit, which can be nested as a tree. IsPassed judges
 * a list of attributes, while AsksFor only tells whether an attribute is mentioned somewhere in
 * the tree. The groups own their members.
 */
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
	// Leaves Operator aside: a condition that wants the attribute absent asks for it as well.
	bool AsksFor(UnitAttribute attribute) const override { return attribute == Attribute; }

	DESCRIBED(AttributesCondition)
};

// Holds if all conditions hold, also if there are none.
struct AttributesAndCondition final : IAttributeCondition
{
	List<Owned<IAttributeCondition>> AndConditions = Empty;

	bool IsPassed(std::span<const UnitAttribute> attributes) const override;
	bool AsksFor(UnitAttribute attribute) const override;

	DESCRIBED(AttributesAndCondition)
};

// Holds if at least one condition holds.
struct AttributesOrCondition final : IAttributeCondition
{
	List<Owned<IAttributeCondition>> OrConditions = Empty;

	bool IsPassed(std::span<const UnitAttribute> attributes) const override;
	bool AsksFor(UnitAttribute attribute) const override;

	DESCRIBED(AttributesOrCondition)
};

} // namespace rooftop
